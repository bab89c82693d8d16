namespace Halvorn.Fennic.Ui.Popups.Previews;

/// <summary>Gathers the popups that wait for the player to open them.</summary>
public interface IPopupPreviewManager
{
    void RegisterPreviewHandler(IPopupPreviewHandler handler);

    /// <summary>Those of all handlers, in the order in which they came, without any whose time is up.</summary>
    IReadOnlyList<IPopupPreview> GetPreviews();

    /// <summary>A handler has others now.</summary>
    void UpdatePreviews();
}
