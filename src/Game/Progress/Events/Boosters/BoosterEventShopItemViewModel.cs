/*
 * Shows one bundle of a booster event and passes on the clicks to buy and to open. SetData must
 * come first: it stores the bundle and its template, and Refresh fills the widgets from them.
 * Buying is handed to the window by name, opening to the booster manager, and both end in a
 * Refresh that reads the number of openable packs again.
 */
using Halvorn.Core.Service;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Boosters;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Progress.Events.Boosters;

/// <summary>A bundle of card packs: what is in it, what it costs, and why it is worth it.</summary>
public sealed class BoosterEventShopItemViewModel : ViewModelBehavior
{
    private IBoosterEventShopItem? item;
    private IBoosterTemplate? booster;

    public Image Icon = null!;
    public Text Name = null!, BannerText = null!;
    public PriceDisplayConfig PriceDisplay = null!;
    public Button ButtonOpen = null!;

    /// <summary>It gets its data before it comes to life.</summary>
    private static IBoosterManager Boosters => ServiceLocator.GetService<IBoosterManager>();

    /// <summary>None hides it.</summary>
    public void SetData(IBoosterEventShopItem? bundle, IBoosterTemplate? template)
    {
        (item, booster) = (bundle, template);
        Refresh();
    }

    public void Refresh()
    {
        // With either part missing the object is hidden and the widgets keep their old content.
        Object.ActiveSelf = item is not null && booster is not null;
        if (item is null || booster is null) return;
        Icon.ShowIcon(booster.Icon);
        Name.Content = $"{item.BoosterAmount}x {StringUtils.RemoveTags(booster.NameTranslation)}";
        // PercentDiscount, for one, gives the key "booster_event_banner_type_percentdiscount".
        BannerText.Content = Loca.Get($"booster_event_banner_type_{$"{item.BannerType}".ToLowerInvariant()}", item.BannerLocaTokens);
        PriceDisplay.Price = item.Price;
        var openable = Boosters.GetOpenableAmount(booster);
        (ButtonOpen.Object.ActiveSelf, ButtonOpen.Label) = (openable > 0, Loca.Get("button_open_booster", "amount", $"{openable}"));
    }

    [Operation]
    public void OnBuyClicked()
    {
        Object.Call(nameof(BoosterEventWindow.OnBuyBooster), item);
        Refresh();
    }

    [Operation]
    public void OnOpenClicked()
    {
        // The button shows only with a booster set and at least one pack to open, hence no null
        // check.
        Boosters.OnOpenBooster(booster!);
        Refresh();
    }
}
