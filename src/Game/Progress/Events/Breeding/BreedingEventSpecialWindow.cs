/*
 * Adds to the common breeding window the animals and the enclosure type that profit. Init works
 * out the favoured products once, shows the first of them, and keeps the list for the popup that
 * ShowAnimalBonus opens. BreedingEventWizard picks this window when the event names animals or an
 * enclosure type.
 */
using Halvorn.Engine.Layout;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Ui.Kit.Lists;

namespace Halvorn.Fennic.Progress.Events.Breeding;

/// <summary>Tells of an event that favours the breeding of some animals, and shows them.</summary>
public sealed class BreedingEventSpecialWindow : BaseBreedingEventWindow
{
    /// <summary>
    /// Empty until Init has run; ShowAnimalBonus then only logs a warning.
    /// </summary>
    private List<IProductTemplate?> favoured = [];

    /// <summary>The ways to the lists of those that profit.</summary>
    public SceneObject AnimalBonus = null!, EnclosureTypeBonus = null!;

    public ListConfig AnimalsConfig = null!;

    [Operation]
    public void ShowAnimalBonus()
    {
        if (favoured.Count == 0) Log.Warning("BreedingEventSpecialWindow - ShowAnimalBonus: animal bonus list is empty");
        else FavouredAnimals.ShowList(this, Loca.Get("breeding_chance_event_participating_animals_title"), favoured);
    }

    [Operation]
    public void ShowEnclosureTypeBonus()
    {
        // The list here has a single entry, the enclosure for the event's type.
        if (Event.EnclosureType is not { } home)
            Log.Warning("BreedingEventSpecialWindow - ShowEnclosureTypeBonus: enclosure type bonus list is empty");
        else
            FavouredAnimals.ShowList(
                this, Loca.Get("breeding_chance_event_participating_enclosure_types_title"), [FavouredAnimals.EnclosureOf(home)]);
    }

    protected override void Init()
    {
        base.Init();
        favoured = FavouredAnimals.Of(Event.AnimalIds, Event.EnclosureType);
        AnimalsConfig.ShowFirst(favoured);
        // Each part shows only if its restriction is set, so an event with just an enclosure type
        // hides the animal part.
        AnimalBonus.ActiveSelf = Event.AnimalIds is not null;
        EnclosureTypeBonus.ActiveSelf = Event.EnclosureType is not null;
    }
}
