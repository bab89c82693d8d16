using Halvorn.Benchmarks.Scene;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Rendering;
using SkiaSharp;

namespace Halvorn.Benchmarks.Park;

/// <summary>Runs whole frames of the game with scene and interface, and tells what each of them takes.</summary>
internal sealed class FrameMeter : IDisposable
{
    private readonly RunningGame game;
    private readonly SceneRenderer? renderer;
    private readonly SKSurface? sheet;
    private readonly Action step;
    private Action? hand;

    /// <param name="drawn">The machine's own driver draws them. Otherwise none does, and what remains is the game's own work.</param>
    public FrameMeter(RunningGame game, bool drawn = false)
    {
        (this.game, step, game.Host.DrawsUnseen) = (game, Step, drawn);
        if (drawn) return;
        renderer = new(IdleDriver.Open(), game.Host.World) { Quality = Quality.Low };
        sheet = IdleDriver.OpenSheet(game.Host.Window);
    }

    /// <param name="hand">What the player does in it.</param>
    public Effort Frame(Action? hand = null)
    {
        this.hand = hand;
        game.Pass();
        return Effort.Of(step);
    }

    /// <param name="hand">What the player does in each frame, with its number.</param>
    public Efforts Run(Action<int>? hand = null, int frames = 300)
    {
        var all = new Effort[frames];
        var number = 0;
        Action? each = hand is null ? null : () => hand(number);
        for (; number < frames; number++) all[number] = Frame(each);
        return new(all);
    }

    public void Dispose()
    {
        game.Host.DrawsUnseen = false;
        renderer?.Dispose();
        sheet?.Dispose();
    }

    private void Step()
    {
        hand?.Invoke();
        game.Host.Frame();
        if (renderer is null || sheet is null)
        {
            game.Host.Window.Gl.Finish();
            return;
        }
        renderer.Draw(game.Host.Window.Width, game.Host.Window.Height);
        var context = (GRContext)sheet.Context;
        context.ResetContext();
        game.Host.World.System<CanvasStage>().Draw(sheet.Canvas);
        sheet.Flush();
        context.Submit();
    }
}
