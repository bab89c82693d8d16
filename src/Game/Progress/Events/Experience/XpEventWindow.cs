/*
 * Fills a window from the bonuses of the XpEvent that the window action carries. Init takes the
 * favoured animals from the first AnimalNeedXpBonus, shows their pictures and gives each bonus a
 * row. The click handlers open longer lists: one uses the animals that Init kept, the other asks
 * the event anew.
 */
using Halvorn.Engine.Layout;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Ui.Kit.Lists;

namespace Halvorn.Fennic.Progress.Events.Experience;

/// <summary>Tells for what an event gives more experience, and for whom.</summary>
public sealed class XpEventWindow : EventWindow<XpEventWindowAction>
{
    /// <summary>
    /// Set by Init for the later click. An entry is null where a species has no product, and still
    /// counts.
    /// </summary>
    private List<IProductTemplate?> favoured = [];

    /// <summary>Two signs, of which the one is for the events of guilds.</summary>
    public SceneObject GuildDeco = null!, StandardDeco = null!;

    /// <summary>The ways to the lists of those that profit.</summary>
    public SceneObject AnimalBonus = null!, EnclosureTypeBonus = null!;

    /// <summary>The animals, unless it is for all.</summary>
    public SceneObject Animals = null!;

    public ListConfig XpBonusConfig = null!, ProductsConfig = null!;

    protected override XpEvent Event => WindowAction!.CurrentEvent;
    protected override string PictureName => Event.IsGuildEvent ? "GuildXpEvent" : base.PictureName;

    [Operation]
    public void OnAnimalBonusClicked()
    {
        if (favoured.Count == 0) Log.Warning("XpEventWindow - OnAnimalBonusClicked: animal bonus list is empty");
        else FavouredAnimals.ShowList(this, Loca.Get("xp_event_animal_bonus_title"), favoured);
    }

    [Operation]
    public void OnEnclosureTypeBonusClicked()
    {
        // Bonuses without an enclosure type are dropped before EnclosureOf needs a value, and two
        // bonuses for one type give one entry.
        var homes = Event.GetXpBoniOfType<AnimalNeedXpBonus>().Select(static bonus => bonus.EnclosureType).Distinct()
            .Where(static home => home is not null).Select(static home => FavouredAnimals.EnclosureOf(home!.Value)).ToList();
        if (homes.Count == 0) Log.Warning("XpEventWindow - OnEnclosureTypeBonusClicked: no enclosures found");
        else FavouredAnimals.ShowList(this, Loca.Get("xp_event_enclosure_type_bonus_title"), homes);
    }

    protected override void Init()
    {
        base.Init();
        (GuildDeco.ActiveSelf, StandardDeco.ActiveSelf) = (Event.IsGuildEvent, !Event.IsGuildEvent);
        EnclosureTypeBonus.ActiveSelf = false;
        var first = Event.GetXpBoniOfType<AnimalNeedXpBonus>().FirstOrDefault();
        // Without such a bonus both arguments are null and the list is empty, which hides Animals
        // below.
        favoured = FavouredAnimals.Of(first?.AnimalIds, first?.EnclosureType);
        ProductsConfig.ShowFirst(favoured);
        Animals.ActiveSelf = favoured.Count > 0;
        // A bonus that goes by enclosure type alone can fill the pictures, but its AnimalIds are
        // null and the button stays hidden.
        AnimalBonus.ActiveSelf = first?.AnimalIds is not null;
        XpBonusConfig.Show(Event.XpBonuses ?? [], static (XpBonusViewModel row, IEventXpBonus bonus) => row.Bonus = bonus);
    }
}
