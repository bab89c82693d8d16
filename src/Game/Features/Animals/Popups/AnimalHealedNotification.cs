/*
 * Offers two choices for healed patients, each for the first one or for the whole queue: to take
 * them in or to set them free. A choice goes through Ask, which puts this popup aside and shows a
 * question; a yes runs the deed for each patient still queued, and closing the question brings the
 * popup back. Both deeds lead through MoveToWarehouse and give no reward or message on the bus if
 * it returns no stack. The XP shown, asked about and granted all come from XpOf, so a change there
 * reaches all three.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Animals.Growth;
using Halvorn.Fennic.Features.Animals.Health;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Input.Park;
using Halvorn.Fennic.Park.Kinds;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rendering.Effects;
using Halvorn.Fennic.Rules.Animals;
using Halvorn.Fennic.Rules.Needs;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Features.Animals.Popups;

/// <summary>Lets the player take in the patients that are well again, or set them free.</summary>
public class AnimalHealedNotification : AnimalViewNotification<AnimalHealedNotification, AnimalHealedNotificationData>
{
    public const string FREE_HEALED_ANIMAL_COMMAND = "freeHealedAnimal";

    public Text TakeInBonusValue = null!, TakeInPopuplarityBoostValue = null!, TakeInXpBoostValue = null!;
    public Text FreeAnimalBonusValue = null!, FreeAnimalBoostValue = null!;

    protected override string Title => Loca.Get("text_animal_healed_confirmation", "animalName", NameOf(First));
    protected override string QueueText => Loca.Get("multiple_healed_notification_text", "number", $"{Queue.QueueCount}");

    public static int CalcFreeHealedXp(int level, int placementXp) => new Freeing(Const.Number).HealedXp(level, placementXp);

    /// <summary>Brings the popup back, if any patient still waits.</summary>
    public void RestoreHealedWindow() => Return(new());

    protected override void OnRefresh()
    {
        // The first need of the template stands for all of them in the XP comparison. A template
        // without needs gives a plain XP of 0.
        var need = First.Template.Needs.FirstOrDefault();
        var plainXp = need?.GetXpGain(isBoosted: false, PriceOptionType.Free) ?? 0;
        var usualXp = FreeAnimalCommand.CalcFreeXp(First.Data.Level, PlanOf(First).PlacementXp);
        TakeInBonusValue.Content = StringUtils.FormatNumber(First.Owner.GetModule<AnimalGrowthModule>()!.Popularity);
        // The setting is a percentage on top of the normal popularity: 0 shows as 1x and 100 as
        // 2x.
        TakeInPopuplarityBoostValue.Content = Times((Const.Get("rehab_popularity_factor") + 100) / 100);
        // A plain XP of 0 shows 1x, which avoids both the division and the missing need. With 10
        // plain and 15 boosted XP it shows 1.5x, for which the cast to float is needed.
        TakeInXpBoostValue.Content = Times(plainXp == 0 ? 1 : need!.GetXpGain(isBoosted: true, PriceOptionType.Free) / (float)plainXp);
        FreeAnimalBonusValue.Content = StringUtils.FormatNumberSimple(XpOf(First));
        // Compares the XP for freeing a healed patient with that of an ordinary animal at the same
        // level: 300 against 100 shows 3x. A usual XP of 0 shows 0x instead of dividing by it.
        FreeAnimalBoostValue.Content = $"{(usualXp == 0 ? 0 : XpOf(First) / usualXp)}x";

        static string Times(float factor) => $"{StringUtils.FormatNumber(MathF.Round(factor, 1))}x";
    }

    protected override void OnOption1ChosenSingle()
    {
        var product = First.Product!;
        Ask(
            "take_in_healed_animal", product.Skin, [First], TakeInAndTell,
            "animal", product.Translation, "elsewhere", HomesElsewhere([First]));
    }

    /// <summary>
    /// The queue is copied into a list, so the question keeps to the patients that were in it when
    /// the player was asked.
    /// </summary>
    protected override void OnOption1ChosenAll() => Ask(
        "take_in_all_healed_animals", "icon_flat_elefant", [.. Queue.QueuedAnimals], TakeIn,
        "count", $"{Queue.QueueCount}", "elsewhere", HomesElsewhere(Queue.QueuedAnimals));

    protected override void OnOption2ChosenSingle()
    {
        var product = First.Product!;
        Ask(
            "free_healed_animal", product.Skin, [First], SetFree,
            "animal", product.Translation, "xp", StringUtils.FormatNumber(XpOf(First)));
    }

    /// <summary>
    /// The sum is reckoned when the question is shown, while SetFree grants XP for each patient by
    /// itself. If one has left before the yes, the total granted is lower than the one shown.
    /// </summary>
    protected override void OnOption2ChosenAll() => Ask(
        "free_all_healed_animals", "icon_free_animal", [.. Queue.QueuedAnimals], SetFree,
        "count", $"{Queue.QueueCount}", "xp", StringUtils.FormatNumber(Queue.QueuedAnimals.Sum(XpOf)));

    private static IConstructionPlan PlanOf(AnimalDataProvider animal) => animal.Product!.GetExtensionData<IConstructionPlan>()!;

    private static int XpOf(AnimalDataProvider animal) => CalcFreeHealedXp(animal.Data.Level, PlanOf(animal).PlacementXp);

    /// <summary>
    /// Who can't live in the main park isn't seen in its warehouse either, and his own park may open much later. With a line for each of
    /// many species, the question would outgrow the screen.
    /// </summary>
    private static string HomesElsewhere(IEnumerable<AnimalDataProvider> patients) => string.Concat(
        patients.Select(static patient => patient.Product!).Where(static species => !species.ParkTypes.Contains(ParkType.Main))
            .GroupBy(static species => ParkTypeOption.HomeAmong(species.ParkTypes).Text, static species => species.Translation)
            .Select(static park => "\n" + Loca.Get(
                "take_in_healed_animal_elsewhere", "animal", string.Join(", ", park.Distinct()), "park", park.Key)));

    /// <summary>A yes counts for those who were meant and are still there; whoever leaves the park leaves the queue.</summary>
    private void Ask(string key, string icon, List<AnimalDataProvider> patients, Action<AnimalDataProvider> deed, params string[] tokens)
    {
        // FindAll has picked out the patients still queued before the first deed runs, so the
        // queue may shrink meanwhile without upsetting the loop. If three were meant and one has
        // gone, the deed is done for two.
        StepAside();
        Bus.Show(new ShowTextMessageYesNo(
            this, Loca.Get($"{key}_confirmation_text", tokens), Loca.Get($"{key}_confirmation_title"), icon,
            _ => patients.FindAll(Queue.Contains).ForEach(deed), closeDelegate: _ => RestoreHealedWindow()));
    }

    private void Tell(string key, IProductTemplate product, params string[] tokens) => ShowPopup(
        Loca.Get($"{key}_confirmation_text", ["animal", product.Translation, .. tokens]), Loca.Get($"{key}_confirmation_title"),
        product.Skin);

    private void TakeIn(AnimalDataProvider patient)
    {
        // Without a stack the patient was not moved, so there is neither a drop effect nor a
        // message.
        if (patient.MoveToWarehouse() is not { } stack) return;
        EffectsHelper.PlayDropProduct(Bus, stack.ProductTemplate, playDrop: true);
        Bus.Publish(new AnimalTransportedFromRehabMessage(this, patient));
    }

    private void TakeInAndTell(AnimalDataProvider patient)
    {
        TakeIn(patient);
        Tell("took_in_healed_animal", patient.Product!);
    }

    /// <summary>Its way out leads through the warehouse, as that of all things of the park.</summary>
    private void SetFree(AnimalDataProvider patient)
    {
        // Set ahead of the move, so that the action is in place when MoveToWarehouse runs.
        patient.SetRemovalAction(FREE_HEALED_ANIMAL_COMMAND);
        if (patient.MoveToWarehouse() is not { } stack) return;
        var xp = XpOf(patient);
        // Takes the patient out of the warehouse again right after it has come in; otherwise the
        // player would get the XP and keep the animal too.
        Services.GetService<IProductManager>().GetWarehouse().RemoveProductById(stack.Id, 1, used: false);
        Services.GetService<IUserLevelProvider>().GrantXp(xp, ParkInputComponent.Instance.GetCurrentWorldViewPosition());
        Services.GetService<IStatistics>().Raise(Tallies.PatientFreed(patient.TemplateName));
        Bus.Publish(new AnimalFreedRehabMessage(this, patient));
        Tell("freed_healed_animal", stack.ProductTemplate, "xp", StringUtils.FormatNumber(xp));
    }
}
