using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Rendering.Pictures;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Ui.Popups.Previews;

/// <summary>Opens a popup that waits for the player, and counts the time that he has left for it.</summary>
public sealed class PopupPreviewViewModel : ViewModelBehavior
{
    private IPopupPreview? preview;

    /// <summary>Turns until the picture has been taken.</summary>
    public SceneObject Loading = null!;

    private EventButton Button => Object.Find<EventButton>()!;

    public void SetData(IPopupPreview shown)
    {
        preview = shown;
        Button.News = shown.ShowEffect ? "!" : null;
        ShowIcons();
        OnTimerTick();
    }

    /// <summary>The preview stays for as long as its popup is of use.</summary>
    [Operation]
    public void OnClick() => Bus.Show(new ShowPopupMessage(this, preview!.Config));

    protected override void Init()
    {
        base.Init();
        ListenTo<SpriteAtlasLoadedMessage>(_ => ShowIcons());
        StartTimer(1);
    }

    protected override void OnTimerTick()
    {
        var left = preview?.DeltaTime?.GetRemainingSeconds();
        Button.Left = left is { } seconds ? DateUtils.timeSpanString(seconds) : "";
        if (left == 0) Services.GetService<IPopupPreviewManager>().UpdatePreviews();
    }

    private void ShowIcons()
    {
        (Button.Icon, Button.SubIcon, Button.TimeIcon) = (Drawn(preview?.Icon), Drawn(preview?.SubIcon), Drawn(preview?.TimeIcon));
        Loading.ActiveSelf = Button.Icon == "";
    }

    private static string Drawn(string? icon) => IconUtils.GetIcon(icon)?.Name ?? "";
}
