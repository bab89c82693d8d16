/*
 * Fills three lists by handing each a sequence and an action that writes one item into its
 * element; clicks then change the element itself.
 */
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Gallery.Widgets;

namespace Halvorn.Gallery.Kit;

/// <summary>Fills the lists.</summary>
public sealed class ListsView : ViewModelBehavior
{
    private static readonly string[] Species = ["lion", "elephant", "flamingo", "fennec", "penguin", "giraffe", "panda"];
    /// <summary>
    /// Must stay below Species, which it reads while the static fields are set. Names and pictures
    /// follow the same order, so one index fits both.
    /// </summary>
    private static readonly Sprite[] Pictures = [.. Species.Select(Sample.Picture)];

    public SwipeListConfig Animals = null!;
    public ListConfig Prizes = null!, Keepers = null!;

    protected override void Init()
    {
        var words = World.System<Wording>();
        string[] names = [.. Species.Select(species => words[species])];
        // The seven species repeat: number 8 gives 8 % 7 = 1, the elephant, with the title number
        // 9.
        Animals.Show(Enumerable.Range(0, 2000), (ProductCard card, int number) =>
            (card.Title, card.Picture) = ($"{names[number % names.Length]} {number + 1}", Pictures[number % names.Length]));
        Prizes.Show(["coin", "diamond", "experience"], (RewardTile tile, string icon) => (tile.Icon, tile.Amount) = (icon, "5"));
        var keeper = words["lists_keeper"];
        // This range starts at 1, so the number is shown as it is.
        Keepers.Show(Enumerable.Range(1, 2000), (ListRow row, int number) => (row.Title, row.Note) = ($"{keeper} {number}", "★★★"));
    }

    [Operation]
    public void OnAnimalClicked(ProductCard card) => card.Chosen = !card.Chosen;

    [Operation]
    public void OnKeeperClicked(ListRow row) => row.Note = "♥";
}
