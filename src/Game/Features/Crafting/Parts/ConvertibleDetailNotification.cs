/*
 * Shows one stack of parts and offers the actions that are possible for it. ProcessData fills the
 * popup and decides which buttons are visible; the click handlers pass the work to the converter,
 * the payment manager or the crafting manager. Init listens for product changes, so that the popup
 * follows its stack and closes once that is empty.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy.Modifiers;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Features.Crafting.Milling;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Features.Crafting.Parts;

/// <summary>Shows how far a set of parts has come, and puts it together, completes it for dust or mills it.</summary>
public sealed class ConvertibleDetailNotification : AbstractNotification<ConvertibleDetailNotificationData>
{
    public UserPartViewModel Part = null!;
    public Text Name = null!, Rarity = null!;
    public SceneObject ConvertButton = null!, Completion = null!, Milling = null!;
    public PriceDisplayConfig CompletionPrice = null!;
    public Badge DustBonus = null!, CompletionDiscount = null!;

    private IUserProduct Stack => Data.Product;

    private IProductConverterManager Converter => Services.GetService<IProductConverterManager>();

    [Operation]
    public void OnConvertClicked()
    {
        // A click that arrives after the popup has closed is ignored.
        if (!IsOpen) return;

        var stack = Stack;
        // A single full set leaves nothing to choose, so it is converted at once and this popup
        // stays open.
        if (stack.Parts.Wholes == 1)
        {
            Converter.Convert(stack, 1);
            return;
        }

        Close();
        // Runs after this popup has closed, so it uses the local stack instead of reading Data
        // again.
        var convert = new NotificationButton(
            Loca.Get("alert_button_ok"), popup => Converter.Convert(stack, ((ConvertManyNotification)popup).SelectedAmount));
        Bus.Show(new ShowPopupMessage(this, typeof(ConvertManyNotification), [convert], new ConvertManyNotificationData(stack)
        {
            Title = Loca.Get("convert_parts"), Content = Loca.Get("convert_many_text"),
        }));
    }

    [Operation]
    public void OnCompleteClicked()
    {
        if (!IsOpen) return;

        var stack = Stack;
        Close();
        // This price is the one offered for confirmation; the request works out the current price
        // separately in PricesNow.
        var request = new CompleteConvertibleRequest(stack, Converter.GetCompletionPrice(stack));
        request.ShowConfirmationPopup(
            Loca.Get("complete_convertible_title"), Loca.Get("complete_convertible_text"),
            _ => Services.GetService<IPaymentManager>().ExecuteRequest(request), stack.ProductTemplate.Skin);
    }

    [Operation]
    public void OnMillClicked()
    {
        if (!IsOpen) return;

        // The whole stack is the upper limit. The dust data is there because ProcessData hides the
        // milling button without it, and MillCraftable closes this popup itself.
        Services.GetService<ICraftingManager>().MillCraftable(Stack.ProductTemplate.GetExtensionData<CraftableInfo>()!, Stack.Count);
    }

    protected override void Init()
    {
        base.Init();
        ListenTo<ProductsChangedMessage>(_ =>
        {
            // The stack is read afresh, so this sees the count after the change; an empty one has
            // nothing left to show.
            if (Stack.Count > 0) ProcessData(Data);
            else Close();
        });
    }

    protected override void ProcessData(ConvertibleDetailNotificationData data)
    {
        Part.Part = Stack;
        Name.Content = Stack.Recipe.ResultTemplate.Translation;
        Rarity.Content = RarityProgressBarDefinition.Of(Stack.ProductTemplate.Rarity).Label();

        ConvertButton.ActiveSelf = Stack.Parts.Wholes > 0;
        // Set before the next line, which reads it back: no price means no completion button.
        CompletionPrice.Price = Converter.GetCompletionPrice(Stack);
        Completion.ActiveSelf = CompletionPrice.Price is not null;
        Milling.ActiveSelf = Stack.ProductTemplate.HasExtensionData<CraftableInfo>();

        var sale = ModifierProvider.Current.BoosterSale;
        DustBonus.Object.ActiveSelf = CompletionDiscount.Object.ActiveSelf = sale is not null;
        DustBonus.Label = $"+{StringUtils.FormatPercent(sale?.DustPercent - 100 ?? 0)}";
        // Here the percentage is what remains to be paid, so 80 gives a discount of 20, whereas
        // the dust bonus counts what lies above 100. Without a sale both fall back to 0 and their
        // badges are hidden.
        CompletionDiscount.Label = $"-{StringUtils.FormatPercent(100 - sale?.CompletionPercent ?? 0)}";
    }
}
