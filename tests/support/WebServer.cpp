/*
 * Runs small servers on the loopback address, each on a thread of its own, and makes the
 * certificate for the encrypted one. The constructors bind the port before they start the thread,
 * so the address is known and a taken port throws at once. The destructors first make the thread's
 * loop end and then join it.
 */
#include "support/WebServer.h"

#include <netinet/in.h>
#include <openssl/evp.h>
#include <openssl/pem.h>
#include <openssl/x509v3.h>
#include <sys/socket.h>
#include <unistd.h>

#include <stdexcept>

#include "service/FilmService.h"

Certificate::Certificate(const std::string& address) : Key(EVP_EC_gen("P-256"), EVP_PKEY_free), Paper(X509_new(), X509_free) {
    // Versions count from zero, so this is version 3, the one that allows extensions.
    X509_set_version(Paper.get(), 2);
    ASN1_INTEGER_set(X509_get_serialNumber(Paper.get()), 1);
    // Valid from an hour ago to an hour ahead, which forgives small differences between clocks.
    X509_gmtime_adj(X509_getm_notBefore(Paper.get()), -3600);
    X509_gmtime_adj(X509_getm_notAfter(Paper.get()), 3600);
    X509_set_pubkey(Paper.get(), Key.get());
    X509_NAME* name = X509_get_subject_name(Paper.get());
    X509_NAME_add_entry_by_txt(name, "CN", MBSTRING_UTF8, reinterpret_cast<const unsigned char*>("test"), -1, -1, 0);
    // Issuer and subject are the same name, as it signs itself.
    X509_set_issuer_name(Paper.get(), name);
    const bool number = address.find_first_not_of("0123456789.") == std::string::npos;
    const std::string speaksFor = (number ? "IP:" : "DNS:") + address;
    X509_EXTENSION* extension = X509V3_EXT_conf_nid(nullptr, nullptr, NID_subject_alt_name, speaksFor.c_str());
    X509_add_ext(Paper.get(), extension, -1);
    // The certificate took a copy, so ours has to be freed.
    X509_EXTENSION_free(extension);
    // Comes last, because the signature covers all that was set before.
    X509_sign(Paper.get(), Key.get(), EVP_sha256());
}

void Certificate::Save(const std::filesystem::path& file) const {
    const std::unique_ptr<BIO, int (*)(BIO*)> out(BIO_new_file(file.c_str(), "w"), BIO_free);
    if (!out || !PEM_write_bio_X509(out.get(), Paper.get())) throw std::runtime_error("Can't write " + file.string());
}

WebServer::WebServer(int port) : server(std::make_unique<GameServer>()), scheme("http://"), port(port) {
    Start();
}

WebServer::WebServer(const Certificate& certificate)
    : server(std::make_unique<httplib::SSLServer>(certificate.Paper.get(), certificate.Key.get())), scheme("https://"), port(0) {
    Start();
}

void WebServer::Start() {
    server->set_keep_alive_max_count(1);  // its end waits for connections kept open
    server->set_tcp_nodelay(true);        // else each answer waits 40 ms for the other side
    if (port == 0)
        port = server->bind_to_any_port("127.0.0.1");
    else if (!server->bind_to_port("127.0.0.1", port))
        port = -1;
    if (port < 0) throw std::runtime_error("The web server's port is taken");
    // The wait below makes sure that the server runs before anyone sends a request or stops it.
    thread = std::thread([this] { server->listen_after_bind(); });
    while (!server->is_running()) std::this_thread::yield();
}

void WebServer::WaitToAnswer() const {
    while (Silent) std::this_thread::sleep_for(std::chrono::milliseconds(1));
}

WebServer::~WebServer() {
    // Lets go of routes that hang in WaitToAnswer; otherwise the join would wait for them forever.
    Silent = false;
    server->stop();
    thread.join();
}

RudeServer::RudeServer(std::string answer) : answer(std::move(answer)), listener(socket(AF_INET, SOCK_STREAM, 0)) {
    sockaddr_in address{};
    address.sin_family = AF_INET;
    address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
    socklen_t size = sizeof address;
    const auto any = reinterpret_cast<sockaddr*>(&address);
    // Port 0 lets the system choose, and getsockname writes its choice back into `address`.
    if (bind(listener, any, size) || listen(listener, 8) || getsockname(listener, any, &size)) throw std::runtime_error("No free port");
    port = ntohs(address.sin_port);
    thread = std::thread([this] { Serve(); });
}

RudeServer::~RudeServer() {
    // Wakes the thread from accept, which then fails and ends the loop. The descriptor is closed
    // after the join, so its number can't be reused while the thread still holds it.
    shutdown(listener, SHUT_RDWR);
    thread.join();
    close(listener);
}

void RudeServer::Serve() const {
    for (int connection; (connection = accept(listener, nullptr, nullptr)) >= 0; close(connection)) {
        char request[4096];
        // Whoever connects without sending gets no answer. MSG_NOSIGNAL keeps a client that has
        // hung up from ending the whole process with a signal.
        if (recv(connection, request, sizeof request, 0) > 0) send(connection, answer.data(), answer.size(), MSG_NOSIGNAL);
    }
}
