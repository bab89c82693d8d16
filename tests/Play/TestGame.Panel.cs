using Halvorn.Engine.Input;
using Halvorn.Engine.Sketching;
using Halvorn.Fennic.Debug.Overlay;

namespace Halvorn.Tests.Play;

/// <content>The tester's hands on the panel with his tools. The game has it if <see cref="Tester"/> was set before its start.</content>
public sealed partial class TestGame
{
    private Sketches Panel => Host.World.System<Sketches>();

    /// <summary>Opens a page by its name, and the panel before it.</summary>
    public void OpenPage(string name)
    {
        if (DebugView.Instance is { IsOpen: false }) Player.Press(DebugKeys.Toggle);
        Press("<<");
        Press(name);
    }

    public bool PanelShows(string label) => Panel.Find(label, out _) is not null;

    public void ClosePanel() => Player.Press(DebugKeys.Toggle);

    /// <summary>Presses a button of the panel. Lists are scrolled to it.</summary>
    public void Press(string button)
    {
        for (var tries = 0; ; tries++)
        {
            // What was pressed last may have changed the page.
            Run();
            if (Panel.Find(button, out var notches) is not { } at || tries > 500)
            {
                Fail($"The panel has no \"{button}\" within reach.");
                return;
            }
            if (notches == 0)
            {
                Player.Click(at);
                Run();
                return;
            }
            Player.Turn(at, notches);
        }
    }

    /// <summary>Writes into a field of the panel, in place of what is there.</summary>
    /// <param name="label">What stands before it.</param>
    public void Fill(string label, string text)
    {
        Press(label);
        Player.Press(Key.Delete);
        if (text != "") Player.Type(text);
        Player.Press(Key.Enter);
    }
}
