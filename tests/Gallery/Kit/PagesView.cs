/*
 * Fills two swipe lists with numbered elements, 23 rows and 9 levels.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Gallery.Widgets;

namespace Halvorn.Gallery.Kit;

/// <summary>Fills the pages.</summary>
public sealed class PagesView : ViewModelBehavior
{
    public SwipeListConfig Rows = null!, Levels = null!;

    protected override void Init()
    {
        var keeper = World.System<Wording>()["lists_keeper"];
        // Range takes a start and a count, so this runs from 1 to 23. Only the title is written;
        // the note stays as it was.
        Rows.Show(Enumerable.Range(1, 23), (ListRow row, int number) => row.Title = $"{keeper} {number}");
        Levels.Show(Enumerable.Range(1, 9), (RewardTile tile, int level) => tile.Amount = $"{level}");
    }
}
