/*
 * Starts one of two cutscenes by publishing a message on the bus and then closes the panel. The
 * page plays nothing itself.
 */
using System.Numerics;
using Halvorn.Engine.Sketching;
using Halvorn.Fennic.Debug.Overlay;
using Halvorn.Fennic.Guidance.Cutscenes;

namespace Halvorn.Fennic.Debug.Pages;

/// <summary>Plays the cutscenes that players see first.</summary>
public sealed class IntroDebugMode : AbstractDebugMode
{
    public override string Name => "Intro";
    public override string Description => "Debugs the different intro 'cutscenes'.";
    public override int Priority => 2;

    public override void PrintStaticContent(Sketch sketch) { }

    public override void PrintScrollViewContent(Sketch sketch)
    {
        if (sketch.Button("Start Panda Cutscene", style: DebugView.BUTTON_STYLE)) Play("panda_cutscene");
        if (sketch.Button("Start Pickup Cutscene", style: DebugView.BUTTON_STYLE)) Play("pickup_cutscene");
    }

    /// <summary>
    /// The name is passed on as it stands, so it must be one that the receiver of the message
    /// knows.
    /// </summary>
    private void Play(string cutscene)
    {
        Bus.Publish(new StartCutsceneMessage(cutscene, Vector3.Zero, this));
        ClosePanel();
    }
}
