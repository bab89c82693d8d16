/*
 * Shows a row for each waiting popup preview and rebuilds the list from the manager whenever a
 * message tells of a change.
 */
using Halvorn.Core.Application;
using Halvorn.Fennic.Ui.Audio;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Kit.Lists;

namespace Halvorn.Fennic.Ui.Popups.Previews;

/// <summary>Lists the popups that wait for the player to open them.</summary>
public sealed class PopupPreviewWidget : ViewModelBehavior
{
    private IPopupPreviewManager manager = null!;
    private int count;

    public ListConfig Config = null!;

    protected override void registerServices()
    {
        base.registerServices();
        manager = Services.GetService<IPopupPreviewManager>();
    }

    protected override void Init()
    {
        base.Init();
        ListenTo<PopupPreviewsChangedMessage>(_ => Refresh());
        ListenTo<DeInitializeApplicationMessage>(_ => Refresh());
        // Fills the list at the start without a message. It reads manager, so registerServices
        // must have run before.
        Refresh();
    }

    private void Refresh()
    {
        var previews = manager.GetPreviews();
        // Sounds only when the number grows: from 2 to 3 it plays, but not when one preview
        // replaces another. The old count must be compared before it is overwritten.
        if (previews.Count > count) Sounds.PlaySound("notice");
        count = previews.Count;
        Config.Show<IPopupPreview, PopupPreviewViewModel>(previews, static (view, preview) => view.SetData(preview));
    }
}
