using System.Numerics;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Input;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App;
using Halvorn.Tests.Engine.Canvas;

namespace Halvorn.Tests.Game.Ui;

/// <summary>A canvas, and the services that view models find.</summary>
internal sealed class GameScreen : IDisposable
{
    private readonly Screen screen;

    static GameScreen()
    {
        Classes.Add(typeof(FennicGame).Assembly);
        Classes.Add(typeof(GameScreen).Assembly);
    }

    public GameScreen(int width = 1280, int height = 720)
    {
        screen = new(width, height);
        Services.RegisterInstance<IMessageBus>(null, Bus);
        ServiceLocator.Instance = Services;
    }

    public ServiceManager Services { get; } = new();
    public MessageBus Bus { get; } = new();
    public World World => screen.World;
    public CanvasStage Stage => screen.Stage;

    /// <summary>Adds something to the canvas, on an object of its own.</summary>
    public T Add<T>(T component) where T : Component => screen.Root.Object.Create(typeof(T).Name).Add(component);

    /// <summary>Does something with the mouse in the middle of an element.</summary>
    public void Point(PointerPhase phase, Element element) =>
        Point(phase, element.ToPixels(new Vector2(element.Width, element.Height) / 2));

    /// <summary>Does something with the mouse at a pixel from the lower left corner.</summary>
    public void Point(PointerPhase phase, Vector2 pixel) => screen.Point(phase, pixel.X, pixel.Y);

    public void Click(Element element)
    {
        Point(PointerPhase.Move, element);
        Point(PointerPhase.Down, element);
        Point(PointerPhase.Up, element);
    }

    /// <summary>Lets time pass, frame by frame.</summary>
    public void Wait(double seconds = 0)
    {
        for (var frames = Math.Max(1, Math.Round(seconds * 50)); frames > 0; frames--) screen.Frame(0.02);
    }

    public void Dispose()
    {
        // What is one of its kind, like the manager of popups, must not be found by the next test.
        foreach (var root in World.Roots.ToArray()) root.Destroy();
        World.ClearAway();
        ServiceLocator.Close();
        screen.Dispose();
    }
}
