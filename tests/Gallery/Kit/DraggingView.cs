/*
 * Fills two lists with treats, one for each icon name, and writes down what is dropped into the
 * basket.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Kit.Lists;

namespace Halvorn.Gallery.Kit;

/// <summary>Deals out treats, and tells what is in the basket.</summary>
public sealed class DraggingView : ViewModelBehavior
{
    public ListConfig Foods = null!;
    public SwipeListConfig Toys = null!;
    public Text Basket = null!;

    protected override void Init()
    {
        Foods.Show(["food", "water", "medicine"], static (Treat treat, string icon) => treat.Icon = icon);
        Toys.Show(["play", "broom", "heart", "gift", "tree", "plaster", "star"], static (Treat treat, string icon) => treat.Icon = icon);
    }

    [Operation]
    public void OnTreatDropped(Treat treat) => Basket.Content += $" <icon={treat.Icon}>";
}
