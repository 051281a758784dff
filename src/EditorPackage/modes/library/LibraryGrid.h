// The pages of cells in which the library lays out a list, of whatever it may be.
#pragma once
#include <optional>

#include "core/Defs.h"

class LibraryGrid {
public:
    static constexpr Rectangle pickerRectangle{0, 60, Defs::displayarea_w, Defs::displayarea_h - 80};
    static constexpr int numLibrarySizes = 5;

    // These keep the page within the list.
    void SetNumEntries(int count);
    void NextLibrarySize();
    void TurnPage(int step);  // the pages are a ring

    int GetNumLibraryPages() const;

    // The entries of the page are those from the first up to, but without, the second.
    int GetFirstShown() const { return library_page * GetCellsPerPage(); }
    int GetEndOfShown() const;
    Rectangle GetCell(int entry) const;

    // The entry at a place of the view. An empty cell stands for the last one.
    std::optional<size_t> GetEntryAt(Point place) const;

    void RenderLines() const;

    int library_page = 0;
    int librarySizeIndex = 0;

private:
    int GetCellsPerPage() const;

    int numEntries = 0;
};
