using Halvorn.Engine.Device;

namespace Halvorn.Tests.Play.PushNotifications;

/// <summary>Lets a player leave the window for a while.</summary>
internal static class NoteHands
{
    /// <returns>What the desktop tells him meanwhile.</returns>
    public static IReadOnlyList<string> NotesWhileAway(this TestGame game, TimeSpan span)
    {
        List<string> shown = [];
        game.Host.World.System<DesktopNotes>().Shown += (_, title, text) => shown.Add($"{title}: {text}");
        game.Player.LookAway(minimise: true);
        game.Pass(span);
        game.Run(3);
        game.Player.ComeBack();
        return shown;
    }
}
