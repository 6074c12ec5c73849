# The libraries of each layer. packages.txt lists the Debian packages that bring them.
find_package(PkgConfig REQUIRED)
find_package(Threads REQUIRED)

set(PLATFORM_PUBLIC_LIBRARIES Threads::Threads)
set(PLATFORM_PRIVATE_LIBRARIES)

# Drawing and the window.
pkg_check_modules(PNG REQUIRED IMPORTED_TARGET libpng)
pkg_check_modules(JPEG REQUIRED IMPORTED_TARGET libturbojpeg)
pkg_check_modules(GLES REQUIRED IMPORTED_TARGET glesv2)
pkg_check_modules(SDL REQUIRED IMPORTED_TARGET sdl2)
list(APPEND PLATFORM_PRIVATE_LIBRARIES PkgConfig::PNG PkgConfig::JPEG PkgConfig::GLES PkgConfig::SDL)

# Sound; SDL brings the sound card and the microphones.
pkg_check_modules(OPENAL REQUIRED IMPORTED_TARGET openal)
pkg_check_modules(SNDFILE REQUIRED IMPORTED_TARGET sndfile)
list(APPEND PLATFORM_PRIVATE_LIBRARIES PkgConfig::OPENAL PkgConfig::SNDFILE)

# Network, database, secrets and cameras.
pkg_check_modules(CURL REQUIRED IMPORTED_TARGET libcurl)
pkg_check_modules(SQLITE REQUIRED IMPORTED_TARGET sqlite3)
pkg_check_modules(SECRET REQUIRED IMPORTED_TARGET libsecret-1)
pkg_check_modules(V4L REQUIRED IMPORTED_TARGET libv4l2)
list(APPEND PLATFORM_PRIVATE_LIBRARIES PkgConfig::CURL PkgConfig::SQLITE PkgConfig::SECRET PkgConfig::V4L)

# 3D physics, 2D physics, walking paths.
pkg_check_modules(BULLET REQUIRED IMPORTED_TARGET bullet)
pkg_check_modules(BOX2D REQUIRED IMPORTED_TARGET box2d)
list(APPEND PLATFORM_PRIVATE_LIBRARIES PkgConfig::BULLET PkgConfig::BOX2D Recast Detour DetourCrowd)
# Text.
pkg_check_modules(TEXT REQUIRED IMPORTED_TARGET freetype2 harfbuzz)
list(APPEND PLATFORM_PRIVATE_LIBRARIES PkgConfig::TEXT)

# Models.
pkg_check_modules(TINYGLTF REQUIRED IMPORTED_TARGET tinygltf)
list(APPEND PLATFORM_PRIVATE_LIBRARIES PkgConfig::TINYGLTF)

# Films.
pkg_check_modules(MPV REQUIRED mpv)  # its headers; the library is opened when a film is shown
