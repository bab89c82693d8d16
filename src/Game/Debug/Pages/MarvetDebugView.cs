/*
 * Shows the ids of the current user and offers grants and time skips, which the shared Cheats
 * helpers carry out.
 */
using Halvorn.Core.Service;
using Halvorn.Engine.Sketching;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Debug.Overlay;

namespace Halvorn.Fennic.Debug.Pages;

/// <summary>Says who is playing, and gives him experience, diamonds and time.</summary>
public sealed class MarvetDebugView : AbstractDebugMode
{
    public override string Name => "Cheats";
    public override string Description => "See all infos about the current user";
    public override int Priority => 10;

    public override void PrintStaticContent(Sketch sketch) { }

    public override void PrintScrollViewContent(Sketch sketch)
    {
        var user = ServiceLocator.GetService<IUserManager>().User;
        // Without a user the label still appears, with its values left empty.
        sketch.Label($"Username: {user?.Username}\nUser-ID: {user?.Id}\nSupport-ID: {user?.SupportId}\n", DebugView.LABEL_STYLE);
        Cheats.PrintGrants(sketch);
        // SkipTime is given minutes, so the three buttons pass 120, 240 and 480.
        foreach (var hours in (ReadOnlySpan<int>)[2, 4, 8])
            if (sketch.Button($"Skip {hours}h", style: DebugView.BUTTON_STYLE)) Cheats.SkipTime(hours * 60);
    }
}
