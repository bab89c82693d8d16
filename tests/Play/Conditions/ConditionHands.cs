/*
 * Turns the one-line text of a condition into an object of the game, or into a count or a verdict
 * from the server. Both ways start at Entry.Parse, so the two sides judge the same text.
 */
using System.Text.Json;
using Halvorn.Core.WebServices;
using Halvorn.Fennic.Progress.Conditions;
using Halvorn.Fennic.Server.Content;
using Halvorn.Fennic.Server.Features.Conditions;
using Halvorn.Fennic.Server.Json;
using Microsoft.Extensions.DependencyInjection;

namespace Halvorn.Tests.Play.Conditions;

/// <summary>Hands a condition, written as in the tables, to the game or to the server.</summary>
internal static class ConditionHands
{
    /// <summary>
    /// The entry is written with the server's JSON options and read back by the game's converter,
    /// so the test uses the game's own reading.
    /// </summary>
    public static VOCondition Read(Entry condition) =>
        (VOCondition)RemoteServices.Converter.DeserializeObject<ICondition>(JsonSerializer.Serialize(condition, Wire.Options))!;

    /// <summary>
    /// The condition stays registered until the caller calls DeRegister.
    /// </summary>
    public static VOCondition Watch(string condition)
    {
        var watched = Read(Entry.Parse(condition));
        watched.Register();
        return watched;
    }

    public static long? CountOnServer(this TestGame game, string condition) =>
        game.OnServer(player => game.Server.Services.GetRequiredService<ConditionChecks>().Count(player, Entry.Parse(condition)));

    public static bool HoldsOnServer(this TestGame game, string condition) =>
        game.OnServer(player => game.Server.Services.GetRequiredService<ConditionChecks>().Holds(player, Entry.Parse(condition)));
}
