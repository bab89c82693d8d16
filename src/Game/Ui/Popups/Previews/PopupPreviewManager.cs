/*
 * Keeps the registered handlers and asks them anew for their previews on each call, so
 * UpdatePreviews only has to announce a change.
 */
using Halvorn.Core.Application;
using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Ui.Popups.Previews;

/// <inheritdoc cref="IPopupPreviewManager"/>
public sealed class PopupPreviewManager(IMessageBus messageBus) : InitializableService(messageBus), IPopupPreviewManager
{
    private readonly List<IPopupPreviewHandler> handlers = [];

    public void RegisterPreviewHandler(IPopupPreviewHandler handler) => handlers.Add(handler);

    /// <summary>
    /// Without a DeltaTime the comparison is null != 0, which is true, so such a preview stays; 30
    /// seconds left stays too, 0 drops out.
    /// </summary>
    public IReadOnlyList<IPopupPreview> GetPreviews() =>
        [.. handlers.SelectMany(static handler => handler.GetPreviews()).Where(static preview => preview.DeltaTime?.GetRemainingSeconds() != 0)];

    public void UpdatePreviews() => Bus.Publish(new PopupPreviewsChangedMessage(this));

    protected override void InitializeSelf() => IsInitializedSelf = true;

    /// <summary>
    /// Handlers have to register again after this.
    /// </summary>
    protected override void DeInitializeSelf() => handlers.Clear();
}
