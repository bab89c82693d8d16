/*
 * Shows the product that the parts become and lets the player pick how many times to convert; the
 * caller's button reads SelectedAmount.
 */
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Ui.Kit.Amounts;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Features.Crafting.Parts;

/// <summary>Asks how many wholes are to be made.</summary>
public sealed class ConvertManyNotification : AbstractNotification<ConvertManyNotificationData>
{
    public ProductImage Picture = null!;
    public AmountPager AmountPager = null!;

    public int SelectedAmount => AmountPager.CurrentAmount;

    protected override void ProcessData(ConvertManyNotificationData data)
    {
        Picture.Product = data.Product.Recipe.ResultTemplate;
        // The upper limit is the number of full sets in the stack.
        AmountPager.Init(1, data.Product.Parts.Wholes, 1);
    }
}
