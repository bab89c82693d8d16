/*
 * Turns a cycle value, 0 at midnight and 1 at noon, into the light of the stage while the player
 * is in the Nocta park. Switching to that park opens the panel and enqueues the cycle; OnRefresh
 * or the slider then hands a value to ApplyNewValue, which sets the light and announces night
 * through static events. Leaving the park takes all this down and puts back the light found on
 * entry. The slider and the saved setting hold brightness, the reverse of the cycle value, so one
 * becomes the other as 1 minus the value.
 */
using System.Collections;
using Halvorn.Core.Application;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.App.Start;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Ui.Settings;
using Marvet.Services.TimeCycles;
using PublisherServices = Marvet.Services.Core.ServiceManager;

namespace Halvorn.Fennic.Rendering.Lighting;

/// <summary>
/// Lights the night house by the clock, the other way round: it is dark at noon and bright at midnight, as its animals are to be awake
/// while visitors are. The player can also set the light himself.
/// </summary>
public sealed class ClampedRealtimeDayNightCycle : Component, ITimeCycle
{
    private const string Identifier = "Day-Night-Cycle";
    /// <summary>
    /// Brightness below 0.2 or above 0.8 is cut off and the rest stretched to 0 to 1, so both ends
    /// of the slider give full night or full day.
    /// </summary>
    private const float NightThreshold = 0, Darkest = 0.2f, Brightest = 0.8f;
    private const double SaveDelay = 2;

    /// <summary>From a value to another the light is the same; in between it changes slowly.</summary>
    private static readonly (float Start, float End, Light Light)[] Colors =
        [(0, 0.1f, Light.Night), (0.5f, 0.55f, Light.Dusk), (0.9f, 1, Light.Day)];

    private RenderStage stage = null!;
    private ISettingsManager settingsManager = null!;
    /// <summary>
    /// The light of the stage from before the cycle began. That it is set also marks the cycle as
    /// running.
    /// </summary>
    private Light? usual;
    private DayNightCycleSettings panel = null!;
    private bool autoModeEnabled = true;
    /// <summary>
    /// The last stretched brightness, by which a change between night and day is noticed.
    /// </summary>
    private float? lastValue;
    private Routine? saving;

    /// <summary>Night falls in the night house, or its end comes. True for what is found on arrival.</summary>
    public static event Action<bool>? NightStarted;
    /// <summary>
    /// Leaving the park at night does not raise it; StopCycle only clears IsNight.
    /// </summary>
    public static event Action<bool>? NightEnded;

    /// <summary>For what comes in the middle of it.</summary>
    public static bool IsNight { get; private set; }

    public float CycleHours { get; set; } = 24;
    public float Progress { get; set; }
    public CycleCurve Curve { get; set; } = CycleCurve.LinearPingPong;
    public uint? SkippingRefreshCycles { get; set; } = 6;

    private bool Lit => usual is not null;

    private static TimeCycleService Cycles => PublisherServices.GetService<TimeCycleService>();

    public void OnRefresh(float value)
    {
        if (!autoModeEnabled) return;
        // The slider tells nobody of this, or it would come back as a manual change and end the
        // automatic mode.
        panel.SetValue(1 - value);
        ApplyNewValue(value);
    }

    protected override void OnCreate()
    {
        stage = World.System<RenderStage>();
        settingsManager = ServiceLocator.GetService<ISettingsManager>();
        var bus = ServiceLocator.GetService<IMessageBus>();
        bus.Subscribe<ParkSwitchedMessage>(OnParkSwitched);
        bus.Subscribe<DeInitializeApplicationMessage>(_ => StopCycle());
        // A save that still waits out its delay would be lost with the unload, so it is done at
        // once.
        bus.Subscribe<OnBeforeUnloadMessage>(_ =>
        {
            if (saving is { Done: false }) Save();
        });
    }

    private void OnParkSwitched(ParkSwitchedMessage message)
    {
        // Makes the next value count as found on arrival, so that its event is raised with true.
        lastValue = null;
        if (message.New.ParkManager.ParkTemplate.Type == ParkType.Nocta) StartCycle();
        else StopCycle();
    }

    private void StartCycle()
    {
        if (Lit) return;
        // Has to come before ApplyNewValue, which ignores values until this is set and then
        // replaces the light remembered here.
        usual = stage.Light;
        panel = Template.Load("hud/DayNightCycleSettings").Create(Object).Find<DayNightCycleSettings>()!;
        panel.OnSliderChanged += OnValueManuallySet;
        panel.OnAutoModeChanged += OnAutoModeChanged;
        var now = World.Clock.UtcNow;
        var hour = TimeZoneInfo.ConvertTimeFromUtc(now, World.Clock.Source.LocalTimeZone).TimeOfDay;
        autoModeEnabled = settingsManager.Settings.NoctaAutoLightModeEnabled;
        panel.SetAutoMode(autoModeEnabled);
        // The start is the last local midnight in UTC: at 15:00 local and 13:00 UTC it is 22:00 of
        // the day before. The cycle is enqueued in manual mode too, where OnRefresh ignores it.
        Cycles.EnqueueCycle(this, Identifier, now - hour, useSavedData: false);
        if (autoModeEnabled) return;
        panel.SetValue(settingsManager.Settings.NoctaLightValue);
        ApplyNewValue(1 - settingsManager.Settings.NoctaLightValue);
    }

    private void StopCycle()
    {
        if (!Lit) return;
        panel.Object.Destroy();
        Cycles.StopCycle(this);
        stage.Light = usual!;
        (usual, IsNight) = (null, false);
    }

    private void OnValueManuallySet(float value)
    {
        autoModeEnabled = false;
        panel.SetAutoMode(false);
        ApplyNewValue(1 - value);
        (settingsManager.Settings.NoctaLightValue, settingsManager.Settings.NoctaAutoLightModeEnabled) = (value, false);
        SaveSoon();
    }

    private void OnAutoModeChanged(bool auto)
    {
        settingsManager.Settings.NoctaAutoLightModeEnabled = autoModeEnabled = auto;
        // The flag is already set here, or OnRefresh would return at once. The light so follows
        // the clock without waiting for the next refresh.
        if (auto) OnRefresh(Curve.Calculate(Progress));
        // The light stays as it is, and is to be found so again.
        else settingsManager.Settings.NoctaLightValue = panel.Slider.Value;
        SaveSoon();
    }

    /// <summary>Who draws the slider changes it many times.</summary>
    private void SaveSoon()
    {
        // A wait under way is not begun anew: later changes are already in Settings, and its one
        // save takes them along.
        if (saving is not { Done: false }) saving = StartRoutine(WaitForSettingsSave());
    }

    private IEnumerator WaitForSettingsSave()
    {
        yield return Wait.Seconds(SaveDelay);
        Save();
    }

    private void Save() => settingsManager.SaveSettings(settingsManager.Settings);

    /// <param name="value">0 at midnight and 1 at noon.</param>
    private void ApplyNewValue(float value)
    {
        if (!Lit) return;
        // A value of 0.3 gives 0.7, and (0.7 - 0.2) / 0.6 is about 0.83. From 0.8 upward the
        // result is 0, which is night.
        var bright = (Math.Clamp(1 - value, Darkest, Brightest) - Darkest) / (Brightest - Darkest);
        var (night, before) = (bright <= NightThreshold, lastValue);
        (lastValue, IsNight) = (bright, night);
        stage.Light = LightAt(bright);
        // Light and IsNight are already set, so listeners find the new state. With a former value,
        // only crossing the threshold raises an event.
        if (before is { } known && (known <= NightThreshold) == night) return;
        (night ? NightStarted : NightEnded)?.Invoke(before is null);
    }

    private static Light LightAt(float bright)
    {
        for (var i = 0; i < Colors.Length - 1; i++)
        {
            var (here, next) = (Colors[i], Colors[i + 1]);
            // At 0.3 the share is (0.3 - 0.1) / (0.5 - 0.1), half of the way from Night to Dusk.
            if (bright < next.Start) return here.Light.Towards(next.Light, (bright - here.End) / (next.Start - here.End));
        }
        return Colors[^1].Light;
    }
}
