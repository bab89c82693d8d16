using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Progress.Actions;

/// <summary>An action with a popup that can be told to lie over an open window, as a tip about that window must.</summary>
public interface IStackedPopupAction
{
    PopupFlag AdditionalPopupFlags { get; set; }
}
