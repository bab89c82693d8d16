/*
 * Draws one kind of pack as a cell of the shop list. SetData stores the template and Refresh fills
 * the widgets from it, again whenever the products change. Buying is passed on to the window,
 * opening goes straight to the booster manager, and the boosted products open in a popup of their
 * own.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Items.Cards;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Features.Boosters.Shop;

/// <summary>A kind of card pack in the shop: what it costs, how many of it can be opened, and what lies in it more often now.</summary>
public sealed class BoosterViewModel : ViewModelBehavior
{
    private IBoosterManager boosters = null!;

    public Image Icon = null!, NameBg = null!;
    public Text Name = null!, Description = null!;

    /// <summary>Stands on the button that buys it.</summary>
    public PriceDisplayConfig Price = null!;
    public Button ButtonOpen = null!;
    public SceneObject BoostedInfo = null!;
    public ProductViewModel BoosterProduct = null!;

    public IBoosterTemplate? Booster { get; private set; }

    /// <summary>What is beyond the player's level doesn't come more often for him.</summary>
    private IReadOnlyList<IBoostedItem> Likelier => [.. Booster!.Boosted.Where(item => item.ItemTemplate.MinLevel <= Level)];

    private int Level => Services.GetService<IUserLevelProvider>().Level!.Level;

    /// <summary>None hides it.</summary>
    public void SetData(IBoosterTemplate? booster)
    {
        Booster = booster;
        Refresh();
    }

    public void Refresh()
    {
        // An empty cell is only switched off; its old texts and icons stay in place unseen.
        Object.ActiveSelf = Booster is not null;
        if (Booster is not { } pack) return;

        Icon.ShowIcon(pack.Icon);
        (Name.Content, Description.Content) = (StringUtils.RemoveTags(pack.NameTranslation), pack.ContentDescriptionTranslation);
        NameBg.ShowIcon(boosters.GetBoosterDefinition($"{pack.Id}")?.BannerName);
        // Money even if the player has the product: that one is counted among the openable packs
        // below instead.
        Price.Price = pack.GetPrice(Level, noProductPrice: true);

        var openable = boosters.GetOpenableAmount(pack);
        ButtonOpen.Object.ActiveSelf = openable > 0;
        // The button shows as soon as there is something to open, but can be pressed only in a
        // park where this kind is offered.
        ButtonOpen.Interactable = pack.ParkTypes.Contains(BaseParkManager.CurrentParkType);
        ButtonOpen.Label = Loca.Get("button_open_booster", "amount", $"{openable}");

        // The first product within the player's level stands for them all. With minimum levels 12,
        // 5 and 8 at level 9, the one of level 5 is shown; if none is left, the info is hidden.
        BoosterProduct.Template = Likelier.FirstOrDefault()?.ItemTemplate;
        BoostedInfo.ActiveSelf = BoosterProduct.Template is not null;
    }

    /// <summary>
    /// Calls the window's method by its name, so the parameter there has to keep taking a template.
    /// The window checks the limit and asks for confirmation.
    /// </summary>
    [Operation]
    public void OnBuyClicked() => Object.Call(nameof(BoosterWindow.OnBuyBooster), Booster);

    [Operation]
    public void OnOpenClicked() => boosters.OnOpenBooster(Booster!);

    [Operation]
    public void OnOpenBoostedItems() => Bus.Show(new ShowPopupMessage(
        this, typeof(BoostedItemsNotification), [new(Loca.Get("alert_button_ok"), null, NotificationButtonType.Positive)],
        new BoostedItemsNotificationData(Likelier)
        {
            Title = Loca.Get("popup_boosted_items_title"), Content = Loca.Get("popup_boosted_items_text"),
        }));

    /// <summary>
    /// Refresh reads the manager, so this has to run before the first template is set.
    /// </summary>
    protected override void registerServices()
    {
        base.registerServices();
        boosters = Services.GetService<IBoosterManager>();
    }

    protected override void Init()
    {
        base.Init();
        // Products that stand for a pack change the openable amount.
        ListenTo<ProductsChangedMessage>(_ => Refresh());
    }
}
