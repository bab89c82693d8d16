/*
 * Sets up the UI queue, the window navigator, the popup manager and FreeMoment on a small
 * GameScreen, so that tests can play scenes as a list of words. Do splits a step into a verb and
 * the rest and turns it into a bus message, a direct call or passing time. Seen reads the outcome
 * from the children of the two canvases, leaving out those without a window or popup, such as the
 * veils. The constructor's order matters: services first, then the objects that may ask for them.
 */
using Halvorn.Core.Application;
using Halvorn.Core.Input;
using Halvorn.Core.Messages;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Input;
using Halvorn.Fennic.App.Errors;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Ui.Loading;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Queue;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Tests.Game.Ui.Queue;

/// <summary>Windows and popups without a game, driven by words such as "open Lion", "ask Are you well?" or "escape".</summary>
internal sealed class TurnsStage : IDisposable
{
    private readonly GameScreen screen = new(320, 180);
    private readonly UIManager uiManager;
    private readonly InputManager input = new();
    private readonly CanvasRoot windows, popups;

    public TurnsStage()
    {
        uiManager = new(screen.Bus, input);
        screen.Services.RegisterInstance<IInputManager>(null, input);
        screen.Services.RegisterInstance<IUIManager>(null, uiManager);
        // Restart calls this a second time on the same manager, after DeInitialize.
        uiManager.Initialize();

        windows = screen.World.Create("Windows").Add(new CanvasRoot { Order = 10 });
        // The higher order puts popups in front of windows, which is also the order in which Seen
        // lists them.
        popups = screen.World.Create("Popups").Add(new CanvasRoot { Order = 20 });
        var balances = screen.World.Create("Balances").Add(new CanvasRoot());
        screen.World.Create("Navigator").Add(new Navigator
        {
            WindowCanvas = windows, BalanceCanvas = balances, ModalOverlay = windows.Object.Create("Veil").Add<ModalOverlay>(),
            AdvisorContainer = screen.World.Create("Advisor"),
        });
        Popups = screen.World.Create("PopupManager").Add(new PopupManager
        {
            PopupCanvas = popups, BalanceCanvas = balances, ModalOverlay = popups.Object.Create("Veil").Add<ModalOverlay>(),
        });
        screen.World.Create("FreeMoment").Add<FreeMoment>();
        // Lets the new objects start and the delay of FreeMoment run out, so that a scene begins
        // in a free moment.
        screen.Wait(2);
    }

    public PopupManager Popups { get; }

    public GameScreen Screen => screen;

    /// <summary>What the player sees, from the back to the front: windows by their names, popups by their words.</summary>
    public string Seen => string.Join(" < ", [
        .. windows.Children.Select(static child => child.Object.Find<BaseWindow>()).OfType<BaseWindow>()
            .Select(static window => window.GetType().Name[..^6]),
        .. popups.Children.Select(static child => child.Object.Find<INotification>()).OfType<INotification>()
            .Select(static popup => popup.GetData()!.Content),
    ]);

    public void Do(string step)
    {
        // Only the first space splits, so "ask Are you well?" keeps its whole question. A step of
        // one word leaves the rest empty.
        var (verb, what) = step.Split(' ', 2) is [var first, var rest] ? (first, rest) : (step, "");
        switch (verb)
        {
            case "open": Open(what, WindowMode.ShowOverlay); break;
            case "stack": Open(what, WindowMode.StackWindow); break;
            case "restack": Open(what, WindowMode.NewStackWindow); break;
            // Goes into the queue and waits for its turn, whereas "open" publishes the Navigate
            // itself.
            case "later": uiManager.AddToQueue(new EnqueuedNavigate(new Navigate(this, Named(what)), screen.Bus)); break;
            case "close": screen.Bus.Publish(new Navigate(this, Named(what), NavigateAction.Close)); break;
            case "ask": Ask(what, new StandardNotificationData(false)); break;
            case "mention": Ask(what, new Low()); break;
            case "tell": Ask(what, new ByItself()); break;
            case "flash": Flash(what); break;
            case "interpose": Ask(what, new StandardNotificationData(false) { AdditionalFlags = PopupFlag.StackPopup }); break;
            case "fail":
                // Errors have a notification type of their own, so Ask, which is bound to the
                // standard one, can't be used.
                var trouble = new ErrorNotificationData { Content = what };
                screen.Bus.Show(new ShowPopupMessage(this, typeof(ErrorNotification), [new("OK", null)], trouble));
                break;
            case "answer": Answer(what == "twice" ? 2 : 1); break;
            case "escape": screen.Stage.Handle(new KeyEvent(Key.Escape, Down: true)); break;
            case "force": screen.Bus.Publish(new CloseCurrentWindowMessage(this)); break;
            case "hide": screen.Bus.Publish(new HideAllWindowsMessage(this)); break;
            // Drops only the popup in front, while "drop all" also forgets those that wait.
            case "drop": screen.Bus.Publish(new CloseCurrentPopupMessage(this, clearQueue: what == "all")); break;
            case "load": screen.Bus.Publish(new ShowLoadingScreenMessage("", this)); break;
            case "loaded": screen.Bus.Publish(new LoadingScreenHiddenMessage(this)); break;
            case "visit" or "return":
                screen.Bus.Publish(new SetPopupManagerFlagMessage(this, PopupFlag.ForeignPark, verb == "visit"));
                break;
            // Needs an open window and acts on the first one found in the world.
            case "insist" or "relent": screen.World.Find<BaseWindow>()!.MayClose = verb == "relent"; break;
            // The parks are null, so a scene with this step only works for listeners that go by
            // isOwn.
            case "leave" or "come": screen.Bus.Publish(new ParkSwitchedMessage(null!, null!, this, isOwn: verb != "leave")); break;
            case "take": input.StartInputMode(new DefaultInputMode()); break;
            case "put": input.StopInputMode(InputModeStop.Commit); break;
            // The stage itself is the one who claims the moment, so "tidy" gives back what
            // "prepare" has taken.
            case "prepare" or "tidy": FreeMoment.Instance!.SetInUse(this, verb == "prepare"); break;
            case "play" or "applaud": Popups.HoldsBack = verb == "play"; break;
            case "travel": screen.Bus.Publish(new ParkSwitchStartedMessage(this)); break;
            case "restart": Restart(); break;
            // Shorter than the delay of FreeMoment, while the three seconds of "look" outlast it.
            // Tests rely on both, so change neither alone.
            case "wait": screen.Wait(0.3); break;
            case "look": screen.Wait(3); break;
            // A misspelt step fails the test instead of being passed over.
            default: throw new ArgumentException(step);
        }
    }

    public void Dispose() => screen.Dispose();

    /// <summary>
    /// Adds the ending that Seen cuts off: "Lion" becomes LionWindow in this namespace. GetType
    /// returns null for an unknown name instead of throwing.
    /// </summary>
    private static Type Named(string window) => typeof(LionWindow).Assembly.GetType($"{typeof(LionWindow).Namespace}.{window}Window")!;

    private void Open(string window, WindowMode mode) => screen.Bus.Publish(new Navigate(this, Named(window), mode: mode));

    private void Ask(string words, BaseNotificationData data)
    {
        // The words are set here, so the callers only choose the kind of data, which decides on
        // flags and priority.
        data.Content = words;
        screen.Bus.Show(new ShowPopupMessage(this, typeof(StandardNotification), [new("OK", null)], data));
    }

    /// <summary>Somebody takes the popup from the screen as soon as he hears of it.</summary>
    private void Flash(string words)
    {
        // Declared before it is assigned because the handler below refers to it.
        MessageSubscriptionToken? hearing = null;
        hearing = screen.Bus.Subscribe<PopupOpenedMessage>(_ =>
        {
            // The subscription ends before the popup is closed, as closing may open the next one,
            // which would otherwise be taken away too.
            hearing!.Dispose();
            Popups.CloseCurrentPopup(clearQueue: false);
        });
        // Comes after subscribing, since the popup may open while the request is still being
        // published.
        Ask(words, new StandardNotificationData(false));
    }

    /// <summary>Presses the button of the popup in front, once it has been there for longer than a double click takes.</summary>
    private void Answer(int clicks)
    {
        screen.Wait(0.6);
        // The button is looked up once, so a second click goes to the same one even if the first
        // has already closed its popup.
        var button = popups.Children[^1].Object.FindAllBelow<Button>().Last();
        while (clicks-- > 0) screen.Click(button);
    }

    private void Restart()
    {
        // Popups are cleared with their queue before the manager is taken down, so nothing waiting
        // is carried into the new start. Canvases, services and the manager object stay the same.
        screen.Bus.Publish(new CloseCurrentPopupMessage(this, clearQueue: true));
        uiManager.DeInitialize();
        screen.Bus.Publish(new DeInitializeApplicationMessage(this));
        uiManager.Initialize();
    }

    /// <summary>
    /// Differs from what "ask" shows in its flags alone.
    /// </summary>
    private sealed class ByItself() : StandardNotificationData(false)
    {
        public override PopupFlag DefaultPopupsFlags => PopupFlag.Default;
    }

    /// <summary>
    /// Differs from what "ask" shows in its priority alone, so that the order of waiting popups can
    /// be tested.
    /// </summary>
    private sealed class Low() : StandardNotificationData(false)
    {
        public override PopupPriority Priority => PopupPriority.PRIORITY_LOW;
    }
}
