using Halvorn.Fennic.Debug.Screenshots;

namespace Halvorn.Fennic.App.Users;

/// <summary>Shows the popup for a new name for its picture.</summary>
internal sealed class UserScreenshots : ScreenshotCatalogue
{
    public override IEnumerable<ScreenshotDebugWrapper> Steps =>
    [
        Popup<ChangeUserNameNotification>(static () => AskForNameMessage.Question()),
    ];
}
