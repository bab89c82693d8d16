namespace Halvorn.Tests.Play;

/// <summary>The base of tests that play the game.</summary>
public abstract class PlayTest : IDisposable
{
    protected readonly TestGame game = new();

    public void Dispose()
    {
        game.Dispose();
        GC.SuppressFinalize(this);
    }
}
