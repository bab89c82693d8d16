using Halvorn.Fennic.Guidance.Cutscenes;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.Actions;

/// <summary>Plays a scripted scene at a cell. Its y counts towards the player, and its z is the height.</summary>
public class StartCutsceneAction : VOAction
{
    [JsonProperty("cutscene_name")]
    public string CutsceneName { get; set; } = "";

    [JsonProperty("cell_x")]
    public int CellX { get; set; }

    [JsonProperty("cell_y")]
    public int CellY { get; set; }

    [JsonProperty("cell_z")]
    public int CellZ { get; set; }

    public override void Execute(Dictionary<GlobalActionParam, object> globalActionParams) =>
        Bus.Publish(new StartCutsceneMessage(CutsceneName, new(CellX, CellZ, -CellY), this));
}
