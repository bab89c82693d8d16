using Halvorn.Core.WebServices;
using Halvorn.Fennic.Progress.Actions;

namespace Halvorn.Fennic.Debug.Commands;

/// <summary>Carries out an action here and on the server, as if a reward had brought it.</summary>
public sealed class ExecuteActionCommandHandler(IAction action) : AbstractDebugCommandHandler
{
    public override string CommandName => "executeAction";

    public override void ExecuteCommand() => action.Execute([]);

    public override void AddTransferData(Dictionary<string, object?> data)
    {
        RemoteServices.Converter.PopulateObject(data, RemoteServices.Converter.SerializeObject(action), replaceValues: false);
        data["client_params"] = action.GetParams();
    }
}
