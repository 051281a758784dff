// Whatever names a definition, so that it can follow when the library renames or deletes one. All of it
// belongs to the last step of undo, in which the definition itself has changed.
#pragma once
#include <string>
#include <vector>

class DefinitionUses {
public:
    // What makes new objects goes by the definition at once: the piece that the road editor places next, and
    // what new spawners make.
    static void FollowRename(const std::string& oldName, const std::string& newName);
    static void FollowRemoval(const std::vector<std::string>& names);

    // What is placed waits for the user's word: the objects of all levels and roads, of the templates and of
    // what was copied, and what spawners among them make.
    static void RenameInstances(const std::string& oldName, const std::string& newName);
    static void RemoveInstances(const std::vector<std::string>& names);
};
