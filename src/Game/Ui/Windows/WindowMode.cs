namespace Halvorn.Fennic.Ui.Windows;

/// <summary>What is seen beside a window or popup.</summary>
[Flags]
public enum WindowMode
{
    None = 0,

    /// <summary>The park behind it is veiled.</summary>
    ShowOverlay = 1,

    /// <summary>The player's balances stand above it.</summary>
    ShowBalance = 2,

    ShowAdvisor = 4,

    /// <summary>The window below comes back when this one closes.</summary>
    StackWindow = 8,

    /// <summary>The same, but what was stacked before is dropped.</summary>
    NewStackWindow = 16,
}
