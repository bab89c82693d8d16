using System.Collections;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Debug.Commands;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Debug.Screenshots;

/// <summary>
/// Says how the windows and popups of one feature are shown for their pictures. It lies in that feature's folder, and the runs find it by
/// themselves. A test names each window and popup that no catalogue has.
/// <code>
/// internal sealed class WishScreenshots : ScreenshotCatalogue
/// {
///     public override IEnumerable&lt;ScreenshotDebugWrapper&gt; Steps =>
///     [
///         new(typeof(WishWindow)),
///         Popup&lt;WishGrantedNotification&gt;(() => new WishGrantedNotificationData { Stars = 3 }, "alert_button_ok"),
///     ];
/// }
/// </code>
/// </summary>
public abstract class ScreenshotCatalogue
{
    /// <summary>In seconds. Whoever fails to answer by then is not going to.</summary>
    private const double Patience = 30;

    protected const string SampleTitle = "Test", SampleText = "The fennec has dug its way into the meerkats' home again.";

    public abstract IEnumerable<ScreenshotDebugWrapper> Steps { get; }

    /// <summary>The run that it serves. Each run has catalogues of its own.</summary>
    protected internal ScreenshotRun Run { get; internal set; } = null!;

    protected static IMessageBus Bus => ServiceLocator.GetService<IMessageBus>();

    /// <summary>Of the park on the screen, which has to have one.</summary>
    protected static EnclosureDataProvider FirstEnclosure => ServiceLocator.GetService<IInstanceManager>().Current.EntityManager
        .GetEntitiesOfType(GameEntityTypeZaz.ENCLOSURES).First().GetModule<EnclosureDataProvider>()!;

    /// <summary>Those that live there.</summary>
    protected static IReadOnlyList<AnimalDataProvider> Animals =>
        [.. FirstEnclosure.Owner.GetModule<EnclosureContainerModule>()!.GetContainedModules<AnimalDataProvider>()];

    /// <summary>Gives the player what the windows are to show. Nothing of it is undone.</summary>
    public virtual IEnumerator? InitializeWindows() => null;

    /// <summary>The same for the popups.</summary>
    public virtual IEnumerator? InitializeNotifications() => null;

    /// <summary>Ends what of this feature could lie over the pictures, such as a dialogue.</summary>
    public virtual void ClearScreen() { }

    /// <summary>A series of pictures that follows the last popup, such as one of each animal.</summary>
    public virtual IEnumerator? Sweep() => null;

    /// <summary>Waits for the server. Without its answer the run fails, for nobody is there to end it.</summary>
    /// <param name="condition">What is so once it has answered.</param>
    /// <param name="what">The same in words.</param>
    protected static IEnumerator Await(Func<bool> condition, string what)
    {
        var clock = World.Current.Clock;
        var end = clock.RealTime + Patience;
        yield return Wait.Until(() => condition() || clock.RealTime > end);
        if (!condition()) throw new TimeoutException($"After {Patience} s it is not true that {what}.");
    }

    /// <summary>Tells the server all that the player has done, and waits until it has answered.</summary>
    protected static IEnumerator SendCommands()
    {
        var batch = ServiceLocator.GetService<IBatchManager>().LazyBatch;
        batch.Execute();
        return Await(() => batch is { QueuedBatch: [], ExecutingBatch: [] }, "the server has heard of all that was done");
    }

    /// <summary>Carries out an action here and on the server, as testers may.</summary>
    protected static void Do(IAction action) => new DebugCommand(new ExecuteActionCommandHandler(action)).Execute();

    /// <param name="action">What the window is to show, made when its turn has come.</param>
    protected ScreenshotDebugWrapper Window<T>(Func<BaseWindowAction> action) where T : BaseWindow => new(
        typeof(T), () => Bus.Publish(new Navigate(this, typeof(T), windowAction: action())));

    /// <param name="data">Made when its turn has come.</param>
    /// <param name="buttons">Keys of their labels. They do nothing.</param>
    protected ScreenshotDebugWrapper Popup<T>(Func<INotificationData> data, params string[] buttons) where T : INotification => new(
        typeof(T), () => Show<T>(data(), [.. buttons.Select(static key => new NotificationButton(Loca.Get(key), null))]));

    /// <summary>Shows a popup for as long as its picture takes.</summary>
    /// <param name="picture">Its name, which may begin with a folder.</param>
    /// <param name="before">The seconds until then.</param>
    /// <param name="after">Those until the next one may come.</param>
    protected IEnumerator Shoot<T>(INotificationData data, string picture, float before = 1, float after = 1) where T : INotification
    {
        if (!Run.Wants(picture)) yield break;
        Show<T>(data);
        yield return Run.Shoot(picture, before);
        yield return Wait.Seconds(1);
        Bus.Publish(new CloseCurrentPopupMessage(this));
        yield return Wait.Seconds(after);
    }

    /// <summary>At once, also what waits for a calm moment when it comes by itself.</summary>
    protected void Show<T>(INotificationData data, params NotificationButton[] buttons) where T : INotification
    {
        (data as BaseNotificationData)?.AdditionalFlags |= PopupFlag.NotDefaultInputMode;
        Bus.Show(new ShowPopupMessage(this, typeof(T), buttons, data));
    }
}
