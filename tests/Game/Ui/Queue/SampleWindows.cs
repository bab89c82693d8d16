using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Tests.Game.Ui.Queue;

public sealed class LionWindow : BaseWindow;

public sealed class BearWindow : BaseWindow;

public sealed class FoxWindow : BaseWindow;

/// <summary>Doesn't close before the player has done something in it.</summary>
public sealed class StubbornWindow : BaseWindow
{
    public StubbornWindow() => MayClose = false;
}

/// <summary>Lets no popups come.</summary>
public sealed class QuietWindow : BaseWindow
{
    public QuietWindow() => PreventPopups = true;
}

/// <summary>Nobody has made a content file for it.</summary>
public sealed class MissingWindow : BaseWindow;
