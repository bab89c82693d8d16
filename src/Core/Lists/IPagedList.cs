using System.Collections;

namespace Halvorn.Core.Lists;

/// <summary>A list shown page by page, for those who only turn its pages. The items come from the typed list.</summary>
public interface IPagedList
{
    /// <summary>Raised when other items may be on the selected page.</summary>
    event EventHandler? OnSubsetChanged;

    bool HasNextPage { get; }
    bool HasPreviousPage { get; }
    int ItemsPerPage { get; set; }
    int PageCount { get; }
    int SelectedPageIndex { get; set; }
    IEnumerable Subset { get; }
    int PageItemCount { get; set; }

    /// <summary>Behind the last page comes the first.</summary>
    bool isEndlessList { get; set; }

    void NextPage();
    void PreviousPage();
    void SelectPage(int index);
    IEnumerable PageSubset(int index);
}
