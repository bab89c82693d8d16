using System.Numerics;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Fennic.Guidance.ToolTips;
using Halvorn.Fennic.Rules.Items;

namespace Halvorn.Fennic.Progress.Actions;

/// <summary>An action that can be shown as a reward.</summary>
public interface IVisualizableAction : IAction
{
    ActionSortValue SortValue { get; }
    FeaturedType Featured { get; }

    IToolTipConfig GetToolTipConfig(ActionToolTipTrigger trigger);

    string GetIconName();

    /// <summary>None as long as it isn't loaded.</summary>
    Sprite? GetIcon();

    /// <summary>Marks a part or a baby.</summary>
    Sprite? GetSubIcon();

    string GetAmountText();

    string GetDescription();

    string GetAmountWithName();

    string GetName();

    /// <summary>Lets it fly to where it is counted. This only shows it: the player has it already.</summary>
    /// <param name="startPosition">From the middle of the canvas.</param>
    /// <returns>Whether there is something to see.</returns>
    bool PlayExecuteEffect(Vector2 startPosition);

    ProductRarity GetRarity();
}
