/*
 * Builds one list from two groups: the bonuses at work now, from events and the premium account,
 * and after them the account bonuses that aren't running. ProcessData pads the first group to
 * whole pages, so that activePages is the border between the two. RefreshPageData compares the
 * current page with that border to choose the description and the button; it runs at the end of
 * ProcessData and whenever the list reports a page change.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Progress.Events;
using Halvorn.Fennic.Progress.PremiumAccount;
using Halvorn.Fennic.Rules.Modifiers;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Features.Breeding.Bonuses;

/// <summary>Lists what helps pairs at present, and on further pages what the premium account could do for them.</summary>
public sealed class BreedingBonusInfoNotification : AbstractNotification<BreedingBonusInfoNotificationData>
{
    private int activePages;
    private bool none;

    public Text _txtDescription = null!;
    public Button _btnExpandPremiumAccount = null!;
    public SwipeListConfig BonusListConfig = null!;

    /// <summary>
    /// Null where the service isn't registered. The button stays hidden then, which is why
    /// ExtendAccountTime can do without a check.
    /// </summary>
    private IPremiumAccountManager? Account =>
        Services.HasService<IPremiumAccountManager>() ? Services.GetService<IPremiumAccountManager>() : null;

    [Operation]
    public void ExtendAccountTime()
    {
        Account!.ShowExtensionWindow();
        Close();
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        BonusListConfig.PagesChanged += RefreshPageData;
    }

    protected override void ProcessData(BreedingBonusInfoNotificationData data)
    {
        var account = Services.GetService<IPremiumAccountBonusManager>();
        var running = account.GetActiveBoniOfType<IPremiumAccountBonus>().Where(HelpsPairs).ToList();
        // Events come first. Of running account bonuses with the same icon, the first one is kept.
        List<BreedingBonus?> shown = [.. FromEvents(), .. running.DistinctBy(static bonus => bonus.Icon).Select(Describe)];
        // Rounds up: 5 bonuses at 4 a page give (5 + 3) / 4 = 2 pages, and three nulls then fill
        // the list to 8. Without them the first inactive bonus would land on an active page. No
        // bonuses give 0 pages.
        activePages = (shown.Count + BonusListConfig.ItemsPerPage - 1) / BonusListConfig.ItemsPerPage;
        while (shown.Count < activePages * BonusListConfig.ItemsPerPage) shown.Add(null);
        // BreedingBonus is a record, so Distinct compares by value and entries with the same text
        // and icons become one line.
        shown.AddRange(account.GetAllParkBoniUpToCurrentLevel()
            .Where(bonus => HelpsPairs(bonus) && !running.Exists(better => IsCoveredBy(bonus, better))).Select(Describe).Distinct());

        none = shown is [];
        BonusListConfig.Object.ActiveSelf = !none;
        BonusListConfig.Show(
            shown, static (BreedingBonusInfoItemViewModel line, BreedingBonus? bonus) => line.Data = bonus,
            static line => line.Data = null);
        RefreshPageData();
    }

    private static bool HelpsPairs(IPremiumAccountBonus bonus) =>
        bonus.Modifier is { Perk: var perk } && ActiveModifiers.HelpsBreeding(perk);

    /// <summary>
    /// With 20 percent running, a like bonus of 10 or 20 is left out and one of 30 is still listed.
    /// Both must have passed HelpsPairs, which makes sure that they have a modifier.
    /// </summary>
    private static bool IsCoveredBy(IPremiumAccountBonus bonus, IPremiumAccountBonus better) =>
        bonus.Modifier!.IsLike(better.Modifier!) && bonus.Modifier.Percent <= better.Modifier!.Percent;

    private static BreedingBonus Describe(IPremiumAccountBonus bonus) => new("crown", bonus.DisplayNameAndAmount, bonus.Icon);

    private IEnumerable<BreedingBonus> FromEvents()
    {
        foreach (var running in Services.GetService<IEventManager>().CurrentEvents)
        {
            if (running is not { Active: true, Template: { } template }) continue;
            foreach (var modifier in template.GetModifiers(active: true))
                if (modifier is BreedingFavour favour)
                    yield return new("event", $"{HomeOf(favour)}{Loca.Get(
                        "breeding_event_desc", "chance", $"{favour.Chance}", "amount", $"{favour.Babies}")} ({template.Name})",
                        Icons.ICON_BREEDING);
                else if (modifier is BreedingChance chance)
                    yield return new(
                        chance.OfGuild ? "guild" : "event", Loca.Get("breeding_chance_bonus", "chance", $"{chance.Points}"),
                        Icons.ICON_BREEDING);
        }
    }

    /// <summary>Whom it is for, if not for all.</summary>
    private static string HomeOf(BreedingFavour favour) =>
        favour.EnclosureType is { } type ? $"{Loca.Get($"enclosure_type_{type}")}: " : "";

    /// <summary>
    /// With activePages at 2, pages 0 and 1 are active and page 2 is the first to show what the
    /// account could add. The button needs such a page and an account that isn't enabled.
    /// </summary>
    private void RefreshPageData()
    {
        var active = BonusListConfig.Page < activePages;
        _txtDescription.Content = Loca.Get(
            none ? "popup_breeding_bonus_info_none" : active ? "popup_breeding_bonus_info_desc" : "popup_breeding_bonus_info_desc_inactive");
        _btnExpandPremiumAccount.Object.ActiveSelf = !active && Account is { IsAccountEnabled: false };
    }
}
