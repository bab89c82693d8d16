using System.Numerics;
using Halvorn.Fennic.App.Json;
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Ui.Kit.Places;
using Newtonsoft.Json.Linq;

namespace Halvorn.Fennic.Features.Debris;

/// <summary>Gives the player what the server has found beneath debris.</summary>
internal static class DebrisFinds
{
    /// <param name="reply">May have "actions".</param>
    /// <param name="places">Each find flies from the next one; those that are left over, from any.</param>
    public static void Grant(JToken? reply, params IReadOnlyList<Vector3> places)
    {
        foreach (var (index, find) in (reply?.SelectToken("actions")?.Read<List<IAction>>() ?? []).Index())
        {
            Vector2 from = places.Count == 0 ? default
                : WorldGUIUtils.World2UIPosition(places[index < places.Count ? index : Dice.Shared.Next(places.Count)], "UI_Ingame");
            new[] { find }.ExecuteReply(from);
        }
    }
}
