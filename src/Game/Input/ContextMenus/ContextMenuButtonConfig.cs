using Halvorn.Fennic.Guidance.Dialogues;

namespace Halvorn.Fennic.Input.ContextMenus;

/// <summary>A button that a module wants in the menu of its entity.</summary>
public class ContextMenuButtonConfig
{
    public string? Icon { get; set; }

    /// <summary>Stands below it, unless there is a countdown or an amount.</summary>
    public string? Label { get; set; }

    /// <summary>In the player's language.</summary>
    public string? ToolTip { get; set; }

    public ContextMenuButtonClicked? ClickDelegate { get; set; }
    public ContextMenuButtonClicked? ClickWhileDisabledDelegate { get; set; }
    public bool Enabled { get; set; } = true;
    public bool CloseOnClick { get; set; } = true;
    public ContextMenuButtonColor Color { get; set; }

    /// <summary>The least comes first; see <see cref="ContextMenuButtonPriority"/>.</summary>
    public float Priority { get; set; }

    public int NewItemsCount { get; set; }

    /// <summary>Above 0, it shows a lock with this level.</summary>
    public int RequiredLevel { get; set; }

    /// <summary>Above 0, it shows a bar: of <see cref="CurrentAmount"/>, or of the seconds that have passed.</summary>
    public int MaxAmount { get; set; }

    public int CurrentAmount { get; set; }

    /// <summary>A countdown, unless it is negative. The button counts it down.</summary>
    public long RemainingSeconds { get; set; } = -1;

    /// <summary>The countdown stops at 0.</summary>
    public bool RemainingSecondsNoneNegative { get; set; }

    /// <summary>It can be pressed from the end of the countdown on.</summary>
    public bool UpdateEnabled { get; set; }

    /// <summary>What a character says for which the button stands.</summary>
    public IDialogueText? DialogueText { get; set; }
}
