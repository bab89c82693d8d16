/*
 * Records one cutscene id in two places: running the command adds it to the cutscene manager's
 * finished ones, and the transfer data carries it under "cutscene_id".
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Commands;

namespace Halvorn.Fennic.Guidance.Cutscenes;

/// <summary>Notes that the player has come to a cutscene.</summary>
public sealed class CutsceneFinishedCommand(string cutsceneId) : AbstractCommand, IUnasked
{
    public override string CommandName => "cutsceneFinished";

    protected override void ExecuteCommand() => ServiceLocator.GetService<ICutsceneManager>().AddFinishedCutscene(cutsceneId);

    protected override void AddTransferData(Dictionary<string, object?> data) => data.Add("cutscene_id", cutsceneId);
}
