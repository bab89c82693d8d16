using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Ui.Kit.Lists;

/// <summary>What a list shows page by page, for those who don't ask what it is.</summary>
public interface ISwipeListContentProvider
{
    /// <summary>Another page is chosen, or there are other things.</summary>
    event EventHandler? OnSubsetChanged;

    /// <summary>The chosen page. It may be the empty one behind the last, for those who fetch more when the player gets there.</summary>
    int CurrentPageIndex { get; set; }

    int PageCount { get; }

    void NextPage();
    void PreviousPage();

    /// <summary>Shows a page without a motion.</summary>
    void JumpToPage(int index);

    void UpdatePageContent(SceneObject page, int index);
}
