/*
 * Gives 1 if the unlock manager says that the chosen feature is unlocked, else 0, and looks again
 * when unlock messages arrive. Text and tooltip share one feature name. The terrain editor and the
 * bulldozer have an icon and a click target of their own; for other features the icon name is null
 * and a click does nothing.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Progress.Unlocking;
using Halvorn.Fennic.Rules.Unlocking;

namespace Halvorn.Fennic.Progress.Conditions.General;

/// <summary>A feature is open to the player.</summary>
public class FeatureUnlockedCondition : VOTaskCondition
{
    public UnlockableFeature Feature { get; set; }

    protected override string? IconName => Feature switch
    {
        UnlockableFeature.TerrainEditor => "icon_terrain_tab",
        UnlockableFeature.Bulldozer => "icon_bulldozer_tab",
        _ => null,
    };

    /// <summary>Only those that can be bought have a name of their own.</summary>
    private string FeatureName => Loca.Get(Loca.Exists(Key(Feature)) ? Key(Feature) : "task_unlock_feature_unnamed");

    public override string GetTaskText() => Say("task_unlock_feature_text", "feature", FeatureName);

    public override string GetTooltip() => Say("task_unlock_feature_tt", "feature", FeatureName);

    public override void OnClick()
    {
        if (Feature == UnlockableFeature.TerrainEditor) ShowTip("tip_terrain");
        else if (Feature == UnlockableFeature.Bulldozer) OpenWarehouse();
    }

    protected override void Init()
    {
        // Unlocking is reported by two kinds of message, so both have to lead to a new look.
        RefreshOn<UnlockedObjectMessage>();
        RefreshOn<UnlockedObjectsReceivedMessage>();
    }

    protected override long CalcProgress() => ServiceLocator.GetService<IUnlockManager>().IsFeatureUnlocked(Feature) ? 1 : 0;
}
