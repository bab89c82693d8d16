/*
 * Carries a pack's template and the trigger to the tooltip, and names its prefab, which a subclass
 * may replace.
 */
using Halvorn.Fennic.Guidance.ToolTips;

namespace Halvorn.Fennic.Features.Boosters.Shop;

/// <summary>A tooltip about a card pack.</summary>
public class BoosterToolTipConfig(IBoosterTemplate boosterTemplate, BaseToolTipTrigger? trigger) : IToolTipConfig
{
    public IBoosterTemplate BoosterTemplate => boosterTemplate;
    public BaseToolTipTrigger? Trigger => trigger;
    public virtual string PrefabName => "BoosterToolTip";
}
