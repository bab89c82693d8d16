using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Debug.Screenshots;

namespace Halvorn.Fennic.Features.Photos;

/// <summary>Shows the popup of a photo, with the picture that was taken before it.</summary>
internal sealed class PhotoScreenshots : ScreenshotCatalogue
{
    public override IEnumerable<ScreenshotDebugWrapper> Steps =>
    [
        Popup<PhotoShareNotification>(() => new PhotoShareNotificationData
        {
            Sprite = Run.Texture, ShowAdvisorSpeaker = true, HelpText = Loca.Get("booster_share_help_text"),
        }, "photo_share_title_text"),
    ];
}
