/*
 * Puts level, experience and the name of the park on a PlayerPlate, and answers tooltips and
 * clicks about the level. XpChanged and LevelUp go through the Refresh of the base to Show, which
 * is skipped while a gain is being held back; messages about the park go straight to ShowPark.
 * Both write to the plate that OnAwake finds, so that has to run before Init. Incoming experience
 * finds its target through the static instance.
 */
using System.Numerics;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Tweening;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Guidance.ToolTips;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Ui.Kit.Places;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Ui.Hud;

/// <summary>The player's level, and how far it is to the next one. Experience flies here; a click tells of the next level.</summary>
public sealed class LevelBar : GainsWidget, ITextToolTipProvider
{
    private const float FillTime = 0.4f;

    private static LevelBar? instance;

    private IUserLevelProvider levels = null!;
    private IInstanceManager instances = null!;
    private PlayerPlate plate = null!;
    private Tween? filling;

    /// <summary>From the middle of the canvas.</summary>
    public static Vector2 XP_DROP_LOCATION =>
        instance?.plate is { } plate ? WorldGUIUtils.Element2UIPosition(plate, new(plate.Height / 2)) : default;

    public string ToolTipTitle => Loca.Get("tt_menu_level_title", "level", $"{levels.Level?.Level}");

    /// <summary>
    /// The arms are tried in order: the last one relies on a level that is there and isn't the
    /// highest.
    /// </summary>
    public string ToolTipText => levels.Level switch
    {
        null => "",
        { MaxLevelReached: true } => Loca.Get("tt_menu_level_text_max_reached"),
        var level => Loca.Get(
            "tt_menu_level_text", "needed_xp", StringUtils.FormatNumber(level.NextLevelXp - level.Xp), "next_level", $"{level.Level + 1}"),
    };

    [Operation]
    public void ShowLevelPreview()
    {
        if (levels.Level is not { } level) return;
        if (level.MaxLevelReached)
        {
            ShowPopup(Loca.Get("popup_max_level_reached_text"), Loca.Get("popup_max_level_reached_title"), "icon_level");
            return;
        }
        // The return above leaves only levels below the highest, which is what the ! relies on.
        var next = levels.GetLevelTemplateByLevel(level.Level + 1)!;
        var data = new LevelUpNotificationData
        {
            NewLevel = next, Preview = true, MissingXP = level.NextLevelXp - level.Xp,
        };
        Bus.Show(new ShowPopupMessage(this, typeof(LevelUpNotification), [new(Loca.Get("alert_button_ok"), null)], data));
    }

    protected override void registerServices()
    {
        base.registerServices();
        levels = Services.GetService<IUserLevelProvider>();
        instances = Services.GetService<IInstanceManager>();
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        (instance, plate) = (this, Object.Find<PlayerPlate>()!);
    }

    protected override void Init()
    {
        base.Init();
        ListenTo<XpChanged>(_ => Refresh());
        ListenTo<LevelUp>(_ => Refresh());
        ListenTo<CompleteParkHandledMessage>(_ => ShowPark());
        // Who comes back finds a park that is still there and isn't loaded again.
        ListenTo<ParkSwitchedMessage>(_ => ShowPark());
        // A new player gets it when his park has long been there.
        if (instances.Current?.ParkManager.IsInitialized == true) ShowPark();
    }

    protected override void Dipose()
    {
        base.Dipose();
        if (instance == this) instance = null;
    }

    protected override void Show()
    {
        if (levels.Level is not { } level) return;
        var (xp, needed) = (level.Xp - level.CurrentLevelXp, level.NextLevelXp - level.CurrentLevelXp);
        // Read before plate.Level is overwritten below: on the same level the bar moves on from
        // where it stands, on another it fills from empty.
        var from = level.Level == plate.Level ? plate.Progress : 0;
        // With Xp 150, CurrentLevelXp 100 and NextLevelXp 300 this is 50 / 200 = 0.25. The cast
        // keeps the fraction, and the highest level gets a full bar without dividing.
        var share = level.MaxLevelReached ? 1 : Math.Clamp((float)xp / needed, 0, 1);
        plate.Level = level.Level;
        plate.Experience = level.MaxLevelReached ? "" : $"{StringUtils.FormatNumber(xp)} / {StringUtils.FormatNumber(needed)}";
        // Otherwise the old tween could go on writing Progress alongside the new one.
        filling?.Cancel();
        filling = World.System<Tweens>().Start(this, from, share, FillTime, progress => plate.Progress = progress);
    }

    private void ShowPark() =>
        plate.Park = instances.IsOwn ? instances.Current.ParkManager.ParkTemplate.LocalizedName : Loca.Get("player_plate_visiting");
}
