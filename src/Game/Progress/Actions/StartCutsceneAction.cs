using Halvorn.Fennic.Guidance.Cutscenes;

namespace Halvorn.Fennic.Progress.Actions;

/// <summary>Plays a scripted scene at a cell. Its y counts towards the player, and its z is the height.</summary>
public class StartCutsceneAction : VOAction
{
    public string CutsceneName { get; set; } = "";

    public int CellX { get; set; }

    public int CellY { get; set; }

    public int CellZ { get; set; }

    public override void Execute(Dictionary<GlobalActionParam, object> globalActionParams) =>
        Bus.Publish(new StartCutsceneMessage(CutsceneName, new(CellX, CellZ, -CellY), this));
}
