/*
 * Fills the bar from whatever input mode is current. Each mode change runs OnInputModeChanged,
 * which moves the text handler from the old mode to the new one, and then either hides the bar or
 * reads title, price, limit and room mates from the interfaces that the mode implements. The
 * buttons act on the mode that is current when they are pressed, and the keys R and Enter click
 * the same buttons. ConfirmEnabled and priceHighlight together decide whether the confirm button
 * can be pressed.
 */
using System.Numerics;
using Halvorn.Core.Input;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Input;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Tweening;
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Rules.Enclosures;
using Halvorn.Fennic.Rules.Shop;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Input.Placing.Bar;

/// <summary>
/// The placing bar: it is there while a mode runs that has to be confirmed, and says what that is about and what it costs. Enter confirms
/// as well, R turns, and Escape or a right click cancels.
/// </summary>
public sealed class PlacementButtonProvider : ViewModelBehavior
{
    private const float QuarterTurn = 90, PriceHighlightTime = 0.4f;

    private IInputManager input = null!;
    /// <summary>
    /// Kept because Mode already names the new mode when the change is told, and the handler must
    /// come off the old one.
    /// </summary>
    private IInfoTextInputMode? informing;
    private Tween? priceHighlight;

    public Element Bar = null!;
    public PlacementButton CancelButton = null!, ConfirmButton = null!, RotateButton = null!;
    public ListConfig CustomButtons = null!;
    public PriceDisplayConfig PriceDisplay = null!;
    public Text Title = null!, LimitDisplay = null!, SpaceDisplay = null!, ExtensionDisplay = null!, GenericTextDisplay = null!;

    /// <summary>What the mode says. A price that has just appeared has to be seen first.</summary>
    public bool ConfirmEnabled
    {
        get;
        set
        {
            field = value;
            // The property keeps the wish of the mode even while the highlight holds the button
            // back, so assigning it to itself works the button out again.
            ConfirmButton.isEnabled = value && priceHighlight is null;
        }
    }

    private IInputMode? Mode => input.GetCurrentInputMode();

    public void Show()
    {
        Bar.Object.ActiveSelf = true;
        EndPriceHighlight();
    }

    public void Hide()
    {
        Bar.Object.ActiveSelf = false;
        // With no price left, the next one counts as newly appeared and is highlighted.
        PriceDisplay.Price = null;
    }

    [Operation]
    public void CancelInputMode() => input.StopInputMode(InputModeStop.Cancel);

    [Operation]
    public void ConfirmInputMode()
    {
        var asked = Mode;
        (asked as IPlacementInputMode)?.ConfirmPlacement(confirmed =>
        {
            // While the player was asked something, it may have ended otherwise.
            if (Mode == asked) input.StopInputMode(confirmed ? InputModeStop.Commit : InputModeStop.Cancel);
        });
    }

    [Operation]
    public void OnConfirmedInVain()
    {
        // While only the highlight holds the button back, ConfirmEnabled is still true and nothing
        // is explained.
        if (!ConfirmEnabled) (Mode as IPlacementInputMode)?.ExplainRefusal();
    }

    [Operation]
    public void Rotate() => (Mode as IRotationInputMode)?.Rotate(QuarterTurn, visualize: true);

    /// <summary>Draws the eye to the button that confirms.</summary>
    public void Animate()
    {
        if (!ConfirmButton.Object.Tweening()) ConfirmButton.Hop();
    }

    public void RefreshCustomButtons()
    {
        var configs = (Mode as IButtonProviderInputMode)?.GetButtonConfigs().ToList() ?? [];
        CustomButtons.Object.ActiveSelf = configs.Count > 0;
        CustomButtons.Show(configs, static (InputModeButtonViewModel view, InputModeButtonConfig config) => view.Config = config);
    }

    protected override void Init()
    {
        base.Init();
        input = Services.GetService<IInputManager>();
        input.OnInputModeChanged += OnInputModeChanged;
        Hide();
    }

    protected override void DeInit()
    {
        base.DeInit();
        input.OnInputModeChanged -= OnInputModeChanged;
    }

    protected override void OnUpdate(float seconds)
    {
        if (!Bar.Object.ActiveSelf) return;

        // A sale may begin or end meanwhile.
        if (Mode is IPlacementInputMode { Price: { } price } && price.Amount != PriceDisplay.Price?.Amount) PriceDisplay.Price = price;
        // With something in front on the canvas the price is still kept up to date, but the keys
        // don't reach the bar.
        if (World.System<CanvasStage>().Front is not null) return;

        var keys = World.System<InputState>();
        if (keys.Pressed(Key.R) && RotateButton.Object.ActiveSelf) RotateButton.Click();
        if (keys.Pressed(Key.Enter)) ConfirmButton.Click();
    }

    private void OnInputModeChanged(object? sender, EventArgs change)
    {
        informing?.OnUpdateText -= ShowInfo;
        informing = Mode as IInfoTextInputMode;
        if (Mode is not ICommittableInputMode mode)
        {
            Hide();
            return;
        }

        RotateButton.Object.ActiveSelf = mode is IRotationInputMode { ShowRotateButton: true };
        Show();
        ConfirmEnabled = true;
        // Comes after ConfirmEnabled is set, so that a mode which switches confirming off in this
        // setter has the last word.
        mode.ButtonProvider = this;

        var placing = mode as IPlacementInputMode;
        Say(Title, placing?.Title);
        PriceDisplay.CheckForSufficentBalance = placing?.PriceIsRefund != true;
        ShowPrice(placing?.Price);
        ShowLimit(placing?.ShopItem);
        ShowRoomMates(placing?.RoomMates);
        RefreshCustomButtons();
        // An empty text keeps the line in sight until the mode reports something; null hides it.
        Say(GenericTextDisplay, informing is null ? null : "");
        informing?.OnUpdateText += ShowInfo;
    }

    private void ShowPrice(IBasePrice? price)
    {
        // Going straight from one mode with a price to another doesn't hide the bar, so the price
        // only changes and nothing is highlighted.
        var appears = PriceDisplay.Price is null && price is not null;
        PriceDisplay.Price = price;
        if (!appears) return;

        // Each way takes 0.4 / 2 = 0.2 seconds: up to 1.25 times the size, and back.
        priceHighlight = PriceDisplay.Object.TweenScale(new(1.25f), PriceHighlightTime / 2).Ease(Easing.OutQuad)
            .Repeat(2, backAndForth: true).OnDone(EndPriceHighlight);
        // Locks the button now that priceHighlight is set; EndPriceHighlight opens it again if the
        // mode still allows it.
        ConfirmEnabled = ConfirmEnabled;
    }

    private void EndPriceHighlight()
    {
        priceHighlight?.Cancel();
        // Has to be null before ConfirmEnabled is assigned, or the button would stay locked.
        priceHighlight = null;
        PriceDisplay.Transform.LocalScale = Vector3.One;
        ConfirmEnabled = ConfirmEnabled;
    }

    private void ShowLimit(IShopItem? item)
    {
        // No item and an item without a limit both count as unlimited, which hides the display.
        // With 3 bought of 5 it reads 3/5.
        var limit = item?.GetCurrentBuyLimit(Services.GetService<IUserLevelProvider>().Level!.Level) ?? ShopTerms.Unlimited;
        LimitDisplay.Object.Parent!.ActiveSelf = limit < ShopTerms.Unlimited;
        LimitDisplay.Content = item is null ? "" : $"{Services.GetService<IShopManager>().GetBuyAmount(item)}/{limit}";
    }

    private void ShowRoomMates(RoomMates? roomMates)
    {
        SpaceDisplay.Object.ActiveSelf = ExtensionDisplay.Object.ActiveSelf = roomMates is not null;
        if (roomMates is not { } mates) return;

        SpaceDisplay.Content = mates.InWords;
        var missing = mates.ExtensionsForNext(Housing.SpaceOfExtension(mates.InAquarium, Const.Number));
        // The number of missing extensions is told only while Possible is below Most.
        ExtensionDisplay.Content = mates.Possible < mates.Most
            ? Loca.Get("enclosure_extensions_remaining", "amount", $"{missing}")
            : Loca.Get("enclosure_max_roommates_reached");
    }

    private void ShowInfo(string text) => GenericTextDisplay.Content = text;

    private static void Say(Text line, string? words) => (line.Object.ActiveSelf, line.Content) = (words is not null, words ?? "");
}
