using System.Numerics;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.Agents.Visitors;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Popularity;
using Halvorn.Fennic.Guidance.ToolTips;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Kit.Amounts;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Ui.Hud;

/// <summary>How popular the player's park is, how many visitors come for that, and how far it is to the next one.</summary>
public sealed class PopularityWidget : ViewModelBehavior, ITextToolTipProvider
{
    public AmountPlate Popularity = null!, Visitors = null!;
    public ProgressBar LevelOverlayBar = null!;

    private IPopularityLevel? shown;

    public static PopularityWidget? Instance { get; private set; }

    /// <summary>Where new popularity flies to, from the middle of the canvas.</summary>
    public static Vector2 POP_DROP_LOCATION => Instance?.Popularity.DropLocation ?? default;

    public string ToolTipTitle => "";

    public string ToolTipText => Level is { NextLevelPopularity: > 0 } level
        ? Loca.Get("tt_menu_visitors_text", "remaining", StringUtils.FormatNumber(level.NextLevelPopularity - level.Popularity))
        : Loca.Get("tt_menu_max_visitors_reached_text");

    private IPopularityLevel? Level => Services.GetService<IPopularityManager>().PopularityLevel;

    [Operation]
    public void OnClick()
    {
        PopupManager.Instance?.MakeWay();
        Bus.Show(new ShowPopupMessage(this, typeof(VisitorInfoNotification), null, new StandardNotificationData(true)));
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        Instance = this;
    }

    protected override void Init()
    {
        base.Init();
        if (Level is { } level) Show(level);
    }

    /// <summary>It may change many times in a frame: so many plants get thirsty at once.</summary>
    protected override void OnUpdate(float seconds)
    {
        if (Level is { } level && level != shown) Show(level);
    }

    protected override void Dipose()
    {
        if (Instance == this) Instance = null;
    }

    private void Show(IPopularityLevel level)
    {
        shown = level;
        Popularity.Show(level.Popularity);
        Visitors.Show(level.CurrentLevel);
        LevelOverlayBar.ShowProgress(level);
    }
}
