using System.Collections;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Device;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Ui.Audio;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Sprites;
using SkiaSharp;

namespace Halvorn.Fennic.Features.Photos;

/// <summary>Takes a photo of the whole screen, and puts it among the player's own pictures.</summary>
public sealed class PhotoShareUtil
{
    private readonly IMessageBus bus = ServiceLocator.GetService<IMessageBus>();
    private readonly Action? shareCallback;
    private SKBitmap? texture;

    private PhotoShareUtil(Action? shareCallback) => this.shareCallback = shareCallback;

    /// <summary>Shares what is to be seen now.</summary>
    public static void ShareDirect()
    {
        var photo = new PhotoShareUtil(null);
        photo.CaptureScreenshot(photo.Share);
    }

    /// <summary>Shows the photo first. The player decides what becomes of it.</summary>
    /// <param name="helpText">What is said about it.</param>
    /// <param name="showAdvisorSpeaker">The advisor says it; otherwise a photographer.</param>
    /// <param name="shareCallback">Called once the photo is shared.</param>
    /// <param name="additionalButtons">Other things to do with it.</param>
    public static void ShareWithNotification(
        string helpText, bool showAdvisorSpeaker, Action? shareCallback = null, params NotificationButton[] additionalButtons)
    {
        var photo = new PhotoShareUtil(shareCallback);
        photo.CaptureScreenshot(() => photo.ShowPopup(helpText, showAdvisorSpeaker, additionalButtons));
    }

    private void CaptureScreenshot(Action followUp)
    {
        Sounds.PlaySound("photo");
        ServiceLocator.GetService<ICoroutineStarter>().StartCoroutine(Capture());

        IEnumerator Capture()
        {
            yield return Wait.EndOfFrame;
            texture = World.Current.System<Display>().Picture();
            followUp();
        }
    }

    private void ShowPopup(string helpText, bool showAdvisorSpeaker, NotificationButton[] others)
    {
        var share = new NotificationButton(Loca.Get("photo_share_title_text"), _ => Share(), NotificationButtonType.Positive);
        bus.Show(new ShowPopupMessage(this, typeof(PhotoShareNotification), [share, .. others], new PhotoShareNotificationData
        {
            Sprite = new Sprite("", SKImage.FromBitmap(texture)), HelpText = helpText, ShowAdvisorSpeaker = showAdvisorSpeaker,
        }));
    }

    /// <summary>It counts whatever becomes of the file.</summary>
    private void Share()
    {
        new PhotoSharedCommand().Execute();
        try
        {
            var file = World.Current.System<Album>().Save(texture!);
            Tell("photo_saved_title", Loca.Get("photo_saved_text", "file", file), Icons.PHOTO);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The photo could not be kept: {error.Message}");
            var title = error is UnauthorizedAccessException ? "popup_image_share_permission_title" : "popup_image_share_exception_title";
            Tell(title, $"{Loca.Get("popup_image_share_permission_text")}\n{error.GetType().Name}", Icons.ATTENTION);
            bus.Publish(new PhotoUiCloseMessage(this));
            return;
        }
        shareCallback?.Invoke();
    }

    /// <summary>At once, also when the photo was taken of a popup.</summary>
    private void Tell(string title, string text, string icon)
    {
        var answer = new ShowTextMessage(this, text, Loca.Get(title), icon);
        ((BaseNotificationData)answer.Data).AdditionalFlags = PopupFlag.AlwaysShow;
        bus.Show(answer);
    }
}
