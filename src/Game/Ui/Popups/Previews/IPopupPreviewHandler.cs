namespace Halvorn.Fennic.Ui.Popups.Previews;

/// <summary>Has popups that the player can open when he likes.</summary>
public interface IPopupPreviewHandler
{
    IEnumerable<IPopupPreview> GetPreviews();
}
