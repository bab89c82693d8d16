using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Shop.Products;
using Halvorn.Fennic.Progress.SeasonPass;
using Halvorn.Fennic.Progress.SeasonPass.Shop;
using Halvorn.Fennic.Progress.SeasonPass.Track;
using Halvorn.Fennic.Progress.Unlocking;
using Halvorn.Fennic.Rendering.Cameras;
using Halvorn.Fennic.Rules.Unlocking;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Features.Enclosures.Grounds;

/// <summary>Lists the floors for an enclosure, beside the park. A click tries one out; it only stays if the player confirms it.</summary>
public sealed class EnclosureGroundSelectionWindow : BaseWindow<EnclosureGroundSelectionWindowAction>
{
    private EnclosureDataProvider? enclosure;

    /// <summary>The floor that is tried, and the one that it covers: none for the usual one.</summary>
    private (VOEnclosureGroundTemplate Tried, EnclosureGroundDefinition? Covered)? preview;

    public SwipeListConfig ListConfig = null!;
    public SceneObject NoProducts = null!, SwipeList = null!, Hint = null!, ShopButton = null!;
    public Button ConfirmButton = null!;

    /// <summary>Another one may be chosen while it is open.</summary>
    public EnclosureDataProvider? Enclosure
    {
        get => enclosure;
        set
        {
            Cancel();
            enclosure = value;
            RefreshProducts();
        }
    }

    private bool IsLaidAlready => preview is var (tried, covered) && covered?.TemplateId == tried.GroundTexture;

    public void RefreshProducts()
    {
        if (enclosure is null) return;

        var products = Services.GetService<IProductManager>();
        var grounds = Services.GetService<IEnclosureGroundManager>().EnclosureGrounds
            .Where(ground => ground.AllowedEnclosureType == enclosure.Template.Type).ToList();
        (NoProducts.ActiveSelf, SwipeList.ActiveSelf) = (grounds.Count == 0, grounds.Count > 0);
        ListConfig.Show(grounds, (EnclosureGroundViewModel cell, VOEnclosureGroundTemplate ground) =>
        {
            (cell.GroundTemplate, cell.ProductTemplate) = (ground, products.FindTemplate(ground.ProductId));
            cell.Data = products.GetWarehouse().GetProduct(ground.ProductId);
            cell.Card.Chosen = ground == preview?.Tried;
        }, keepPage: true);
    }

    [Operation]
    public void ShowPreview(VOEnclosureGroundTemplate ground)
    {
        if (!Try(ground)) return;

        ConfirmButton.Style = IsLaidAlready ? Theme.Tones.Grey : Theme.Tones.Green;
        Offer(ConfirmButton.Object);
    }

    [Operation]
    public void ShowPreviewNotBought(VOEnclosureGroundTemplate ground)
    {
        if (Try(ground)) Offer(ShopButton);
    }

    [Operation]
    public void Confirm()
    {
        if (preview is not var (tried, _)) return;

        if (IsLaidAlready) Say("same_enclosure_selection_text", agreed: null);
        else Say(IsInStock(tried) ? "confirmation_enclosure_selection_text" : "enclosure_selection_free_text", _ => Commit(tried));
    }

    /// <summary>Floors are had for the points of a season.</summary>
    [Operation]
    public void OpenShop() => GoToSeason(typeof(SeasonPassShopWindow));

    [Operation]
    public void OpenSeasonPass() => GoToSeason(typeof(SeasonPassWindow));

    /// <summary>Gives the enclosure its own floor back.</summary>
    public void Cancel()
    {
        // When the run ends, the park goes before this window.
        if (preview is var (_, covered) && enclosure is { Owner: not null }) enclosure.ChangeEnclosureGround(covered);
        preview = null;
        Offer(Hint);
    }

    public override void OnClosed()
    {
        Cancel();
        base.OnClosed();
    }

    protected override void Init()
    {
        base.Init();
        ListenTo<RemoveEnclosureMessage>(_ => OnClosed());
        // The player can still click in the park, and some windows that he asks for there would wait until this one is closed.
        ListenTo<Navigate>(asked =>
        {
            if (IsOpen && asked.Action == NavigateAction.Show && asked.ScreenType != GetType()) OnClosed();
        });
        Enclosure = WindowAction?.Enclosure;
        if (enclosure is not null) Bus.Publish(new FocusMessage(enclosure.Owner.Spatial.CenterCell, this));
    }

    protected override void OnWindowActionChanged() => Enclosure = WindowAction?.Enclosure;

    protected override void DeInit()
    {
        base.DeInit();
        Enclosure = null;
    }

    private void GoToSeason(Type window)
    {
        Cancel();
        RefreshProducts();
        if (Services.GetService<ISeasonPassManager>().SeasonPassTemplate is null) Say("enclosure_selection_no_season", agreed: null);
        else FeatureLocks.Enter(this, UnlockableFeature.SeasonPass, () => Bus.Publish(new Navigate(this, window)));
    }

    private void Say(string textKey, NotificationDelegate? agreed) => Bus.Show(new ShowTextMessage(
        this, Loca.Get(textKey), Loca.Get("enclosure_selection_title"), "icon_ground_selection",
        [new(Loca.Get("alert_button_ok"), agreed)]));

    /// <returns>False for a floor of which nobody knows what it looks like.</returns>
    private bool Try(VOEnclosureGroundTemplate ground)
    {
        Cancel();
        if (Services.GetService<IEnclosureGroundManager>().EnclosureGroundDefinitions.TryGetValue(ground.GroundTexture, out var look))
        {
            preview = (ground, enclosure!.GroundDef);
            enclosure.ChangeEnclosureGround(look);
        }
        else Log.Warning($"No manifest has the floor \"{ground.GroundTexture}\".");

        RefreshProducts();
        return preview is not null;
    }

    private void Commit(VOEnclosureGroundTemplate ground)
    {
        // The window may have been closed behind the question.
        if (preview?.Tried != ground) return;

        // The usual floor is had for nothing as it is laid.
        if (!IsInStock(ground) && !Services.GetService<IPaymentManager>().ExecuteRequest(new BuyShopProductCommand(
            Services.GetService<IProductManager>().GetTemplate(ground.ProductId).GetExtensionData<ProductShopInfo>()!,
            amount: 1, modifiedPrice: null))) return;

        preview = null;
        new ChangeEnclosureGroundCommand(enclosure!, ground).Execute();
        RefreshProducts();
        Offer(Hint);
    }

    private bool IsInStock(VOEnclosureGroundTemplate ground) =>
        Services.GetService<IProductManager>().GetWarehouse().GetProductCount(ground.ProductId) > 0;

    /// <summary>One of three things stands below the list.</summary>
    private void Offer(SceneObject shown)
    {
        foreach (var thing in (SceneObject[])[Hint, ShopButton, ConfirmButton.Object]) thing.ActiveSelf = thing == shown;
    }
}
