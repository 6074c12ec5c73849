/*
 * Gives the places of the square and the commands that lead between them, both described to Boost
 * so that their names can be read at runtime. The title bar looks up a place's translation by its
 * enumerator's name, so renaming one also changes the key.
 */
#pragma once

#include <boost/describe/enum.hpp>

namespace Game {

// The places of the community's square.
enum class CommunityHubStates {
    Hub = 0,  // all of it
    CreationArea = 1,
    Billboard = 2,
    CommunityBoardFriendArea = 3,
    CommunityBoardPublicArea = 4,
    Book = 5,
    BookLeft = 6,
    BookRight = 7,
    Easel = 8,
    CommunityBoard = 9,
    // No place at all: tutorial flights use it for both ends.
    None = 10
};
// Only enumerators listed here have a name at runtime, so a new place belongs in both lists.
BOOST_DESCRIBE_ENUM(CommunityHubStates, Hub, CreationArea, Billboard, CommunityBoardFriendArea, CommunityBoardPublicArea, Book, BookLeft,
                    BookRight, Easel, CommunityBoard, None)

// The ways between them.
enum class CommunityFiniteStateMachineCommands {
    Back = 0,
    GotoHub = 1,
    GotoEasel = 2,
    GotoBook = 3,
    GotoCreationArea = 4,
    GotoBillboard = 5,
    GotoBookLeft = 6,
    GotoBookRight = 7,
    GotoPublicBoard = 8,
    GotoFriendBoard = 9,
    GotoCommunityBoard = 10
};
BOOST_DESCRIBE_ENUM(CommunityFiniteStateMachineCommands, Back, GotoHub, GotoEasel, GotoBook, GotoCreationArea, GotoBillboard, GotoBookLeft,
                    GotoBookRight, GotoPublicBoard, GotoFriendBoard, GotoCommunityBoard)

}  // namespace Game
