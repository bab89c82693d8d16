/*
 * Switches the gleam and the sparks of a figure on and off. Both a new IsShiny and changed
 * settings lead to RefreshVisuals, which compares what is wanted with what is shown and calls
 * AddShiny or RemoveShiny only if the two differ. The sparks are either a system that the figure
 * brings along, which is merely activated, or an effect that is created and destroyed as needed.
 */
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Rendering.Particles;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Rendering;
using Halvorn.Fennic.Ui.Settings;

namespace Halvorn.Fennic.Features.Animals;

/// <summary>Lets the figure of a shiny animal gleam and sparkle, unless the player would rather not see that.</summary>
public class AnimalShiny : Component
{
    public const int SHINY_PARTICLE_DENSITY = 5, MIN_PARTICLE_RATE = 4, MAX_PARTICLE_RATE = 300, LOW_MEMORY_PARTICLE_DIVIDOR = 4;

    /// <summary>Sparks that the figure brings along, in place of the usual ones.</summary>
    public SceneObject? ShinyParticleSystem;

    private SceneObject? shinyEffect;
    private MessageSubscriptionToken? listening;

    public bool IsShiny
    {
        get;
        set
        {
            field = value;
            RefreshVisuals();
        }
    }

    /// <summary>In cells. Unless it is told, it goes by the size of the figure.</summary>
    public float MeshSurfaceArea
    {
        // A value above 0 that was set wins. Otherwise a creature of size 2 gets 2.5 * 2 * 2 = 10
        // cells, and without a creature it is 0, which RateFor lifts to its minimum.
        get => field > 0 ? field : Object.Find<Figure>()?.Creature is { Size: var size } ? 2.5f * size * size : 0;
        set;
    }

    private static ISettings? Settings =>
        ServiceLocator.HasService<ISettingsManager>() ? ServiceLocator.GetService<ISettingsManager>().Settings : null;

    /// <summary>
    /// Read from the effects and not from IsShiny, which stays true while the settings hide the
    /// visuals.
    /// </summary>
    private bool IsShown => shinyEffect is not null || ShinyParticleSystem is { ActiveSelf: true };

    /// <summary>Sparks a second.</summary>
    public static int RateFor(float surfaceArea, bool lowMemory) =>
        (int)Math.Clamp(surfaceArea * SHINY_PARTICLE_DENSITY, MIN_PARTICLE_RATE, MAX_PARTICLE_RATE)
        / (lowMemory ? LOW_MEMORY_PARTICLE_DIVIDOR : 1);

    /// <summary>
    /// An area of 10 gives 50 sparks, or 12 with low memory, as the integer division drops the
    /// rest. It divides after the clamp, so the rate can fall below MIN_PARTICLE_RATE, down to 1.
    /// </summary>
    public int GetShinyParticleRate() => RateFor(MeshSurfaceArea, Settings is { LowMemoryActive: true });

    public void RefreshVisuals()
    {
        // However often this runs, `??=` keeps it to one subscription. It is held even while the
        // visuals are hidden, or nobody would notice when the player wants them back.
        if (IsShiny) listening ??= ServiceLocator.GetService<IMessageBus>().Subscribe<SettingsChangedMessage>(_ => RefreshVisuals());
        else StopListening();

        var wanted = IsShiny && Settings is not { HideShinyVisuals: true };
        if (wanted && !IsShown) AddShiny();
        else if (!wanted && IsShown) RemoveShiny();
    }

    /// <summary>The figure has been given another material.</summary>
    public void MaterialUpdated() => SetMaterialShiny(IsShown);

    protected virtual void AddShiny()
    {
        SetMaterialShiny(true);
        if (ShinyParticleSystem is not null) ShinyParticleSystem.ActiveSelf = true;
        else shinyEffect = Template.Load("effects/ShinyAnimalParticles").Create(Object, sparks => sparks.Layer = Object.Layer);
        // This has to follow the branch above, because without a system it returns at once.
        UpdateParticleSystem();
    }

    protected virtual void RemoveShiny()
    {
        SetMaterialShiny(false);
        ShinyParticleSystem?.ActiveSelf = false;
        shinyEffect?.Destroy();
        // IsShown tests for null, so a reference left here would keep the effect from being
        // created again.
        shinyEffect = null;
    }

    protected void SetMaterialShiny(bool activate) => Coat.Change(Object, coat => coat.Set(MaterialProperty.Rim, activate ? 1f : 0f));

    protected void UpdateParticleSystem()
    {
        if ((ShinyParticleSystem ?? shinyEffect) is not { } sparks) return;
        foreach (var emitter in sparks.FindAllBelow<ParticleEmitter>(hidden: true)) emitter.Rate = emitter.Most = GetShinyParticleRate();
    }

    protected override void OnDestroy() => StopListening();

    private void StopListening()
    {
        listening?.Dispose();
        listening = null;
    }
}
