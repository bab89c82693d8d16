using System.Collections;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Sprites;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Debug.Screenshots;

/// <summary>Saves a picture of every popup, and then the series that features add.</summary>
public class NotificationScreenshots(string saveFolder) : ScreenshotRun(saveFolder)
{
    protected override Type Kind => typeof(INotification);

    public override IEnumerator ScreenShotTestStart()
    {
        yield return InitializeAllNotifications();
        yield return Wait.Seconds(5);
        // The last window of the run before would be on every picture.
        Bus.Publish(new HideAllWindowsMessage(this));
        ClosePopup();
        ClosePopup();
        yield return Wait.Seconds(2);
        ClearScreen();
        yield return Wait.Seconds(5);
        foreach (var step in Steps)
        {
            Log.Warning(step.Ignored ? $"{step.Type.Name} Ignored!" : step.Type.Name);
            if (step.Ignored) continue;
            step.Action?.Invoke();
            if (step.Skip)
            {
                yield return Wait.Seconds(step.Seconds);
                continue;
            }
            if (step.Action is null) Bus.Publish(new ShowTextMessage(this, "This popup has no sample data yet.", "Test", Icons.ATTENTION));
            yield return Shoot(step.Type.Name, step.Seconds);
            yield return Wait.Seconds(1);
            ClosePopup();
            yield return Wait.Seconds(2);
        }
        yield return Each(static catalogue => catalogue.Sweep());
        End();
    }

    /// <summary>One picture of whatever is shown in five seconds.</summary>
    public IEnumerator SingleScreenshot()
    {
        yield return Shoot("_SingleScreenshot", 5);
        End();
    }

    /// <summary>Starts a series of its own, with each animal of the park on screen.</summary>
    public Routine AnimalScreenshotStarter() => Start(Catalogues.OfType<AnimalScreenshots>().Single().ScreenShotAllAnimalsAllStates());

    protected virtual IEnumerator InitializeAllNotifications() => Each(static catalogue => catalogue.InitializeNotifications());

    private void ClosePopup() => Bus.Publish(new CloseCurrentPopupMessage(this));
}
