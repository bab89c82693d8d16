namespace Halvorn.Fennic.Ui.Popups;

/// <summary>When a popup may be shown although something is in its way.</summary>
[Flags]
public enum PopupFlag
{
    Default = 0,

    /// <summary>Another popup is open.</summary>
    AlwaysShow = 1,

    /// <summary>The player visits somebody.</summary>
    ForeignPark = 2,

    /// <summary>The loading screen is up.</summary>
    LoadingScreen = 4,

    /// <summary>
    /// The player is in the middle of something: he is about to place a thing, or the like, or has a window before him. What comes by itself
    /// lacks this, and waits until he is done.
    /// </summary>
    NotDefaultInputMode = 8,

    /// <summary>It belongs to the windows that lie on one another.</summary>
    StackPopup = 16,
}
