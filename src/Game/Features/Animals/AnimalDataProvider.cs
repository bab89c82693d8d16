using Halvorn.Core.Entities;
using Halvorn.Core.Service;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Agents;
using Halvorn.Fennic.Features.Animals.Health;
using Halvorn.Fennic.Features.Breeding;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Needs;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Rendering;
using Halvorn.Fennic.Rendering.Entities;
using Halvorn.Fennic.Rules.Needs;

namespace Halvorn.Fennic.Features.Animals;

/// <summary>Ties an animal to what the server stores of it, and knows how it feels.</summary>
public partial class AnimalDataProvider(GameEntity owner, VOAnimalTemplate template, VOAnimal data)
    : ParkObjectDataProvider<VOAnimalTemplate, VOAnimal>(owner, template, data, GameEntityTypeZaz.ANIMALS),
        ISkinVariantNameProvider, IEnclosureObjectModule, IWaterLevelTransformListener
{
    public const string HappyAnimation = "default_happy";

    private bool waitingForAnimationFinish, occupiedByEmployee;

    public enum MoodState { Sad = 0, Default = 1, None = 2 }

    /// <summary>It looks content although it waits for something, for the player is seeing to it.</summary>
    public bool OverrideNeedBehaviour { get; set; }

    /// <summary>The player has taken up one of its needs, so it shows no pins.</summary>
    public bool IsHandlingNeed { get; set; }

    /// <summary>None while it does what it has been asked to.</summary>
    public MoodState AnimalMood => waitingForAnimationFinish ? MoodState.None
        : OverrideNeedBehaviour || !Data.AnyNeedActive() ? MoodState.Default : MoodState.Sad;

    /// <summary>It waits for something, in whichever park, and so it stays where it is.</summary>
    public bool HasOpenNeed => Data.ActiveNeeds.ContainsValue(true);

    public bool IsBreeding => IBreedingManager.Current?.IsAnimalBreeding(Data.Id) == true;

    /// <summary>What it is in the warehouse and in the shop.</summary>
    public IProductTemplate? Product =>
        ServiceLocator.GetService<IConstructionManager>().GetPlanForObject(TemplateName, Data.VariantId)?.ProductTemplate;

    /// <summary>None as long as nothing is seen of it. It is another one whenever its looks change.</summary>
    public SceneObject? Figure => Owner?.Renderer is MeshRenderModule { TemplateInstance: var figure } && figure.Exists() ? figure : null;

    public virtual bool NeedsWaterLevelTransform => Template.AllowedEnclosureType == EnclosureType.Water;

    /// <summary>The paints of the variants come with the animals.</summary>
    public override string ResourcePackName => "animals";

    public override string CreateAction { get; } = ForPark("createAnimalInEnclosure");
    protected override string UpdateAction { get; } = ForPark("updateAnimal");
    protected override string DefaultRemovalAction { get; } = ForPark("collectAnimalFromEnclosure");
    protected override string DefaultSound => TemplateName;

    /// <param name="needType">Which need.</param>
    /// <param name="needActive">Whether it waits for it from now on.</param>
    /// <param name="forceDefaultState">See <see cref="OverrideNeedBehaviour"/>.</param>
    /// <param name="showHappyIfNeedInactive">A need that is met makes it call and jump instead.</param>
    public void ToggleNeed(NeedType needType, bool needActive, bool forceDefaultState, bool showHappyIfNeedInactive)
    {
        Data.ActiveNeeds[needType] = needActive;
        if (needActive || !showHappyIfNeedInactive)
        {
            OverrideNeedBehaviour = forceDefaultState;
            return;
        }
        PlaySound();
        PlayAnimation(HappyAnimation);
    }

    /// <summary>Its times have been set anew.</summary>
    public void UpdateNeeds()
    {
        foreach (var need in Owner.GetModules<AnimalNeedModule>()) ToggleNeed(need.NeedType, need.HasNeed, false, true);
    }

    /// <summary>A need has been met for good, and the server is told. A patient is the better for it.</summary>
    public void Treat(NeedType needType) => Owner?.GetModule<AnimalHealthModule>()?.Treat(needType);

    /// <summary>At once, if its figure is there and can do that.</summary>
    public void PlayAnimation(string animationName)
    {
        if (Owner?.GetModule<AnimationModule>() is not { Controller: var controller } animation) return;
        if (!controller.Exists() || !controller.HasAnimation(animationName)) return;
        // The one that it breaks off reports its end, which must not be taken for the end of this one.
        controller.StopAnimation();
        waitingForAnimationFinish = true;
        animation.PlayAnimationWithCallback(animationName, _ => waitingForAnimationFinish = false, abortAnimation: true);
    }

    public int GetXpByNeedType(NeedType needType, PriceOptionType priceOptionType)
    {
        if (Template.NeedOf(needType) is { } need) return need.GetXpGain(Data.IsBoosted, priceOptionType);
        Log.Warning($"Failed to find Need Template for Need '{needType}' on Animal '{TemplateName}'");
        return 0;
    }

    /// <summary>For the needs that its enclosure keeps, the first of its own stands in.</summary>
    public AnimalNeedModule? GetNeedModuleByNeedType(NeedType needType)
    {
        foreach (var need in Owner.GetModules<AnimalNeedModule>())
            if (need.NeedType == needType || needType is NeedType.Play or NeedType.Food or NeedType.Care) return need;
        return null;
    }

    /// <summary>Nobody of the staff is on his way to it.</summary>
    public bool MayOccupy() => !occupiedByEmployee;

    public void Occupy() => occupiedByEmployee = true;

    public void DeOccupy() => occupiedByEmployee = false;
}
