namespace Halvorn.Fennic.Guidance.ToolTips;

/// <summary>What a tooltip is to show, and in which view.</summary>
public interface IToolTipConfig
{
    /// <summary>The view's file in the folder "tooltips".</summary>
    string PrefabName { get; }

    /// <summary>Who has asked for it.</summary>
    BaseToolTipTrigger? Trigger { get; }
}
