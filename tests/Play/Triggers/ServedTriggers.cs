using System.Text;

namespace Halvorn.Tests.Play.Triggers;

/// <summary>Lets the server have other triggers than those of the content.</summary>
internal static class ServedTriggers
{
    /// <param name="game">It has to be started afterwards.</param>
    /// <param name="rows">Id, conditions, actions, repeating, series and hours, with "|" between them.</param>
    public static void ServeTriggers(this TestGame game, params string[] rows) => game.Serve("tables/triggers.tsv", Encoding.UTF8.GetBytes(
        string.Join('\n', ["id|conditions|actions|repeating|series|hours", .. rows]).Replace('|', '\t')));
}
