// The pages of cells in which a library lays out a list, of whatever it may be.
#pragma once
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "core/Defs.h"

class LibraryGrid {
public:
    static constexpr Rectangle pickerRectangle{0, 60, Defs::displayarea_w, Defs::displayarea_h - 80};
    static constexpr int numLibrarySizes = 5;

    // These keep the page within the list.
    void SetNumEntries(int count);
    void UpdateKeys();  // the arrows turn the pages, which are a ring; 2 changes the size
    void OnMouseWheel(int delta);

    int GetNumLibraryPages() const;

    // The entries of the page are those from the first up to, but without, the second.
    int GetFirstShown() const { return library_page * GetCellsPerPage(); }
    int GetEndOfShown() const;
    Rectangle GetPictureBox(int entry) const;  // within its cell, clear of the caption

    // The entry at a place of the view. An empty cell stands for the last one, and right of the grid the
    // cells count on.
    std::optional<size_t> GetEntryAt(Point place) const { return GetEntryAt(place, numEntries); }
    std::optional<size_t> GetEntryAt(Point place, int count) const;  // of another list, on the same page

    void Render() const;  // the ground and the lines

    // For the HUD. The help tells of filter and size, and then the rest; it returns the y below it.
    void AddCaption(int entry, std::string_view name) const;
    int AddHelp(int x, int y, const std::vector<std::string>& filters, size_t filterIndex,
                const std::vector<std::string>& more = {}) const;

    int library_page = 0;
    int librarySizeIndex = 0;

private:
    void NextLibrarySize();
    void TurnPage(int step);
    int GetCellsPerPage() const;
    Rectangle GetCell(int entry) const;

    int numEntries = 0;
};
