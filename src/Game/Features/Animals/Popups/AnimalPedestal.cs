using System.Collections;
using System.Numerics;
using Halvorn.Core.DataBinding;
using Halvorn.Core.Entities;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.Agents;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Animals.Growth;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Rendering;
using Halvorn.Fennic.Ui.Kit.Effects;
using Halvorn.Fennic.Ui.Kit.Entities;

namespace Halvorn.Fennic.Features.Animals.Popups;

/// <summary>One place in a popup on which an animal stands, alive.</summary>
public class AnimalPedestal : Component, IViewModel
{
    private const float EffectSeconds = 1.6f, Leap = 0.65f;

    /// <summary>The camera fits any model, so it is the picture that tells small from big.</summary>
    private static readonly Vector2 BabySize = new(216, 192), AdultSize = new(272, 244);

    private Routine? setUp;

    public UIGameEntityView View = null!;
    public Podium Base = null!;
    public Sparkles Option1Effect = null!, Option2Effect = null!, BornEffect = null!, BornShinyEffect = null!;

    /// <summary>What is said of it once it has grown.</summary>
    public SceneObject AdultInfo = null!;
    public LevelBadge LevelBadge = null!;
    public Text Xp = null!;

    /// <summary>None while the place is empty.</summary>
    public AnimalDataProvider? Animal { get; private set; }

    /// <summary>Nobody stands beside it or grows up on it, so a baby may be as big as an adult.</summary>
    public bool IsOnlyOne { get; set; }

    /// <param name="animal">It stays in the park; the model is only like it.</param>
    /// <param name="state">"baby", "male" or "female".</param>
    public static GameEntity ModelOf(AnimalDataProvider animal, string state) =>
        UIGameEntityRenderer.CreateSceneObject(GameEntityTypeZaz.ANIMALS, animal.TemplateName, state, animal.Data.VariantId);

    /// <param name="animal">Who stands there.</param>
    /// <param name="model">What is seen of it.</param>
    /// <param name="animation">What it does as soon as it is seen.</param>
    public void Show(AnimalDataProvider animal, GameEntity model, string? animation = null)
    {
        Show(model, animal.Template, animal.Data.IsShiny, animation);
        Animal = animal;
    }

    /// <summary>The same for one that is in no park.</summary>
    /// <param name="effect">What rises behind it from then on.</param>
    public void Show(GameEntity model, VOAnimalTemplate species, bool shiny, string? animation, Sparkles? effect = null)
    {
        (Animal, Object.ActiveSelf, AdultInfo.ActiveSelf) = (null, true, false);
        Base.Style = shiny ? Theme.Tones.Purple
            : species.AllowedEnclosureType.IsWaterEnclosure() ? Theme.Tones.Blue : Theme.Tones.Green;
        View.Headroom = animation is null ? 0 : Leap;
        var small = model.Renderer.State == AnimalGrowthModule.BabyState && !IsOnlyOne;
        View.Size = (small ? BabySize : AdultSize) * new Vector2(1, 1 + View.Headroom);
        View.GameEntity = model;
        StopRoutine(setUp);
        setUp = StartRoutine(SetUp(model, shiny, animation, effect));
    }

    /// <summary>The baby has become an adult before the player's eyes.</summary>
    public void ShowGrown()
    {
        if (Animal is not { Data: var data } animal) return;
        Show(animal, ModelOf(animal, data.Gender.GetRenderState()), AnimalDataProvider.HappyAnimation);
        AdultInfo.ActiveSelf = true;
        (LevelBadge.Level, LevelBadge.IsShiny) = (data.Level, data.IsShiny);
        Xp.Content = StringUtils.FormatNumber(animal.Template.CalculateGrowUpRewardXp(data.Level));
    }

    public void Hide() => (Animal, Object.ActiveSelf) = (null, false);

    public void Play(Sparkles effect)
    {
        if (Object.ActiveSelf && !effect.Playing) StartRoutine(Sparkle(effect));
    }

    protected override void OnDisable() =>
        Option1Effect.Playing = Option2Effect.Playing = BornEffect.Playing = BornShinyEffect.Playing = false;

    private static IEnumerator Sparkle(Sparkles effect)
    {
        effect.Playing = true;
        yield return Wait.Seconds(EffectSeconds);
        effect.Playing = false;
    }

    private IEnumerator SetUp(GameEntity model, bool shiny, string? animation, Sparkles? effect)
    {
        while (!View.SceneObjectLoaded) yield return null;
        ((MeshRenderModule)model.Renderer).TemplateInstance?.FindBelow<AnimalShiny>()?.IsShiny = shiny;
        effect?.Playing = true;
        if (animation is not null) model.GetModule<AnimationModule>()!.PlayAnimation(animation, abortAnimation: true);
    }
}
