using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Ui.Popups;

/// <summary>The popup on the screen is to go.</summary>
/// <param name="sender">Who wants it.</param>
/// <param name="clearQueue">Those that wait are dropped too.</param>
/// <param name="popupType">Only if it is of this class.</param>
public sealed class CloseCurrentPopupMessage(object sender, bool clearQueue = false, Type? popupType = null) : MessageBase(sender)
{
    public bool ClearQueue => clearQueue;
    public Type? PopupType => popupType;
}
