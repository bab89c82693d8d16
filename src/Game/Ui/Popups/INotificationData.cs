using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Ui.Popups;

/// <summary>What a popup says, and when it may say it.</summary>
public interface INotificationData
{
    string? Title { get; }
    string? Content { get; }
    PopupPriority Priority { get; }
    PopupFlag DefaultPopupsFlags { get; }
    WindowMode WindowMode { get; }

    /// <summary>The player may close it without an answer.</summary>
    bool MayUseCloseButton { get; set; }

    /// <summary>The other one would tell the player the same.</summary>
    bool Equals(INotificationData other);

    /// <summary>The other one asks for what is of no use any more now that this has happened.</summary>
    bool TakesPlaceOf(INotificationData other);
}
