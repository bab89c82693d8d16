using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Economy.Payments;

/// <summary>The ways out of a shortage. The feature that has such a shop says here how it is opened.</summary>
public sealed class CurrencyShops
{
    private readonly Dictionary<CurrencyShop, (Action Open, Func<bool>? Exists)> shops = [];

    /// <param name="shop">Which one it is.</param>
    /// <param name="open">Shows it.</param>
    /// <param name="exists">For one that is only there during an event or a season.</param>
    public void Register(CurrencyShop shop, Action open, Func<bool>? exists = null) => shops[shop] = (open, exists);

    /// <returns>False if there is no such shop now.</returns>
    public bool Open(CurrencyShop shop)
    {
        if (!Exists(shop)) return false;
        shops[shop].Open();
        return true;
    }

    /// <summary>Leads to the shop, or just closes the popup if there is none.</summary>
    public NotificationButton ButtonTo(CurrencyShop? shop) => shop is { } target && Exists(target)
        ? new(Loca.Get(LabelOf(target)), _ => Open(target))
        : new(Loca.Get("alert_button_ok"), null);

    private bool Exists(CurrencyShop shop) => shops.TryGetValue(shop, out var entry) && entry.Exists?.Invoke() != false;

    private static string LabelOf(CurrencyShop shop) => shop switch
    {
        CurrencyShop.Bank => "alert_button_bank",
        CurrencyShop.Premium => "alert_button_premium_shop",
        CurrencyShop.Event => "goto_event_shop",
        CurrencyShop.Energy => "goto_energy_shop",
        _ => "goto_feather_shop",
    };
}
