/*
 * Drives the game service of the mobile platform by hand and shows whether the player is signed
 * in, and as whom.
 */
using Halvorn.Core.Service;
using Halvorn.Engine.Sketching;
using Halvorn.Fennic.Debug.Overlay;
using Halvorn.Fennic.Progress.Achievements.Platform;

namespace Halvorn.Fennic.Debug.Pages;

/// <summary>Signs the player in to the game service of his platform.</summary>
public sealed class GooglePlayGamesDebugMode : AbstractDebugMode
{
    public override string Name => "Google Play/Game Center Debug Mode";
    public override string Description => "Debug mobile platform Integrations";
    public override int Priority => 120;

    public override void PrintStaticContent(Sketch sketch)
    {
        var manager = ServiceLocator.GetService<IMobilePlatformManager>();
        if (sketch.Button("Force Authenticate", style: DebugView.BUTTON_STYLE)) manager.ForceAuthenticate();
        if (sketch.Button("Show Achievements UI", style: DebugView.BUTTON_STYLE))
        {
            manager.ShowAchievementsUI();
            // Only this button closes the panel; after a forced sign-in it stays open, so the
            // labels below can be watched.
            ClosePanel();
        }
        // Read anew at each drawing, so a sign-in that ends later shows without reopening the
        // page. The user line is missing while there is no user.
        var service = ServiceLocator.GetService<IPlatformGameService>();
        sketch.Label($"Authenticated: {service.Authenticated}", DebugView.LABEL_STYLE);
        if (service.User is { } user) sketch.Label($"User: {user.Name} ({user.Id})", DebugView.LABEL_STYLE);
    }

    public override void PrintScrollViewContent(Sketch sketch) { }
}
