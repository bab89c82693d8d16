/*
 * Brings an animal from the inventory into an enclosure. ExecuteCommand first completes the
 * animal's data with gender, variant, enclosure id, stored info and, in the hospital, its needs,
 * and only then runs the base command. Afterwards the animal moves in, its mates celebrate and
 * applause sounds. PlayExecutionEffects adds hearts for a baby, and AddTransferData adds the
 * enclosure id and the gender to what is sent.
 */
using System.Collections;
using Halvorn.Core.Entities;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.Agents;
using Halvorn.Fennic.Agents.Jobs;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Needs;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Park.Commands;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Rendering.Effects;
using Halvorn.Fennic.Rules.Animals;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Ui.Audio;

namespace Halvorn.Fennic.Features.Animals.Placing;

/// <summary>An animal comes out of the warehouse into an enclosure, and is welcomed there.</summary>
public class CreateAnimalInEnclosureCommand(
    IProductTemplate product, AnimalDataProvider animal, GameEntity enclosure, IUserProduct? userProduct = null)
    : CreateEntityFromInventoryCommand(product, animal, userProduct)
{
    private readonly EnclosureContainerModule home = enclosure.GetModule<EnclosureContainerModule>()!;
    private readonly string? variant = product.GetExtensionData<IConstructionPlan>()?.VariantId;

    /// <summary>
    /// The cast relies on the constructor, which hands the base an AnimalDataProvider.
    /// </summary>
    private AnimalDataProvider Animal => (AnimalDataProvider)Entity;

    protected override void ExecuteCommand()
    {
        // Turned into a list before the newcomer moves in, so that it neither counts towards its
        // own gender nor is told to celebrate itself.
        var mates = home.GetContainedModules<AnimalDataProvider>().Where(other => other.Template == Animal.Template).ToList();
        // The choice rests on the males and the total: one male among three mates is passed as 1
        // and 3.
        var female = Pairing.NewcomerIsFemale(mates.Count(static mate => mate.Data.Gender == Gender.Male), mates.Count);
        // All that its popularity depends on is known before the park hears of it.
        (Animal.Data.Gender, Animal.Data.VariantId) = (female ? Gender.Female : Gender.Male, variant);
        Animal.Data.EnclosureInstanceId = home.DataProvider.Id;
        Animal.Restore(UserProduct.Info as AnimalUserProductInfo);
        if (BaseParkManager.InRehab) Admit();
        base.ExecuteCommand();

        Animal.MoveInto(home);
        foreach (var mate in mates)
            mate.Owner.GetModule<AgentModule>()?.AddBehaviourJob(new SpecialAnimationJob(AnimalDataProvider.HappyAnimation), true);
        enclosure.GetModule<EnclosureStageModule>()!.UpdateNavSeeds();
        Sounds.PlaySound(Sounds.APPLAUSE);
    }

    /// <summary>A baby comes in a shower of hearts, as soon as it is seen as one.</summary>
    protected override IEnumerator PlayExecutionEffects()
    {
        // An animal without an AdultTime isn't a baby and gets no hearts.
        if (Animal.Data.AdultTime is null) yield break;
        yield return Wait.EndOfFrame;
        if (Animal.Figure is { } figure)
            Bus.Publish(new EffectMessage(this, new ParticleVisualEffect(default, default, "NewBornAnimalEffect_ingame", figure)));
    }

    protected override Tally[] TalliesOfKind(string park) => Tallies.AnimalPlaced($"{Animal.Template.AllowedEnclosureType}");

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        base.AddTransferData(data);
        data.Add("enclosure_instance_id", home.DataProvider.Id);
        data.Add("gender", Animal.Data.Gender);
    }

    /// <summary>A new patient needs everything at once. One that comes back has been looked after.</summary>
    private void Admit()
    {
        // The time is now plus the duration of the food need, or just now if the template has
        // none. At 1000 with a duration of 600, a returning patient gets 1600 and a new one 0.
        var rested = EpochTime.NOW().ToLong() + (Animal.Template.NeedOf(NeedType.Food)?.Duration ?? 0);
        Animal.Data.Needs = new(IsNew ? 0 : rested);
        Animal.UpdateNeeds();
    }
}
