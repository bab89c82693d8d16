/*
 * Runs the choice of a pair for one enclosure and one slot. Clicks and drops end in
 * AnimalSelected, which puts the animal into the place of its gender or, if it still rests, has
 * the breeding manager deal with the cooldown. After each choice RefreshBreeding redraws the
 * lists, the forecast and the hints. StartBreeding hands the pair to the manager, and the two
 * selected cards are the only place where the choice is kept.
 */
using Halvorn.Core.Messages;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Guidance.Hints;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Rules.Animals;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Features.Breeding.Pairs;

/// <summary>Lets the player choose a male and a female, by a click or by dragging them, and shows what to expect of them.</summary>
public sealed class BreedingWindow : BaseWindow<BreedingWindowAction>
{
    private IBreedingManager breeding = null!;
    private MessageSubscriptionToken? listening;

    /// <summary>It has just been paid for, while the question stood in the window's place.</summary>
    private AnimalDataProvider? rested;

    public Text BreedingHint = null!;
    public HintViewModel Hint = null!;
    public BreedingBabyInfo BabyInfo = null!;
    public AnimalBreedingSelectionViewModel SelectedMale = null!, SelectedFemale = null!;
    public SwipeListConfig MaleListConfig = null!, FemaleListConfig = null!;

    /// <summary>One that still rests can be had for a price.</summary>
    [Operation]
    public void AnimalSelected(AnimalDataProvider animal)
    {
        // A resting animal isn't chosen yet. Once its rest is paid for, a message brings it back
        // through Init.
        if (animal.Data.IsResting)
        {
            breeding.RefreshAnimalCooldown(animal);
            return;
        }
        (animal.Data.Gender == Gender.Female ? SelectedFemale : SelectedMale).Animal = animal;
        RefreshBreeding();
    }

    [Operation]
    public void StartBreeding()
    {
        if (SelectedMale.Animal is not { } male || SelectedFemale.Animal is not { } female) return;
        // Everything is read before the choice is cleared, since the cards lose their animals
        // there.
        var (enclosure, slot) = (WindowAction!.TargetEnclosure, WindowAction.TargetSlot);
        ClearChoice();
        breeding.StartBreeding(enclosure, male, female, slot);
    }

    public override void OnClosed()
    {
        ClearChoice();
        base.OnClosed();
    }

    protected override void registerServices()
    {
        base.registerServices();
        breeding = Services.GetService<IBreedingManager>();
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        // Subscribed for the window's whole life and not in Init, because the message comes while
        // another window stands in its place. The animal is only noted here, and Init chooses it.
        listening = Bus.Subscribe<AnimalRefreshedMessage>(message => rested = message.Animal);
    }

    protected override void Dipose()
    {
        base.Dipose();
        listening?.Dispose();
    }

    /// <summary>A question in between leaves the choice as it is.</summary>
    protected override void Init()
    {
        base.Init();
        // An animal that leaves the park must also leave the lists and the choice.
        ListenTo<GameEntityRemovedMessage>(_ => RefreshBreeding());
        // AnimalSelected refreshes by itself when it takes the animal, so one of the two is
        // enough. The note is cleared afterwards, or the next opening would choose the animal
        // again.
        if (rested is { } animal) AnimalSelected(animal);
        else RefreshBreeding();
        rested = null;
    }

    /// <summary>
    /// Empties the two cards without redrawing the lists or the forecast.
    /// </summary>
    private void ClearChoice() => SelectedMale.Animal = SelectedFemale.Animal = null;

    private void RefreshAnimals()
    {
        // Without an action or an enclosure the lists and the choice stay as they are.
        if (WindowAction is not { TargetEnclosure: { } home } wanted) return;
        // Takes the animals that the action names or, without them, those living in the enclosure,
        // and keeps the adults that have an owner. A gender that nobody has gives an empty list,
        // not an error.
        var grown = (wanted.Animals ?? home.Container.GetContainedModules<AnimalDataProvider>())
            .Where(static animal => animal is { Owner: not null, Data.IsAdult: true }).ToLookup(static animal => animal.Data.Gender);
        Show(MaleListConfig, grown[Gender.Male], SelectedMale);
        Show(FemaleListConfig, grown[Gender.Female], SelectedFemale);
    }

    private static void Show(SwipeListConfig list, IEnumerable<AnimalDataProvider> animals, AnimalBreedingSelectionViewModel chosen)
    {
        // It was chosen for another enclosure, or is gone.
        if (!animals.Contains(chosen.Animal)) chosen.Animal = null;
        // The choice has to be settled by now, as each card compares its animal with it to set its
        // mark. The page is kept because every click on an animal runs through here again.
        list.Show(
            animals, (AnimalBreedingSelectionViewModel card, AnimalDataProvider animal) =>
                (card.Animal, card.IsChosen) = (animal, animal == chosen.Animal),
            static card => card.Animal = null, keepPage: true);
    }

    private void RefreshBreeding()
    {
        // Goes first, since it may take away a chosen animal and the lines below read the choice.
        RefreshAnimals();
        BabyInfo.Show(SelectedFemale.Animal, SelectedMale.Animal, WindowAction?.TargetEnclosure);
        var ready = SelectedFemale.Animal is not null && SelectedMale.Animal is not null;
        BreedingHint.Content = Loca.Get(ready ? "start_breeding_hint" : "choose_animal_couple");
        var hint = ready ? "breeding_window_start_breeding_hint" : "breeding_window_choose_animal_hint";
        Hint.Config = new(hint, Loca.Get(hint));
        Hint.Refresh();
    }
}
