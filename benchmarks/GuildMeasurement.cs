/*
 * Measures how long guild calls take over HTTP, first on a fresh local server and then after a
 * thousand guilds have been added. Run logs one player in, puts him into an existing guild, and
 * runs the same four calls before and after the filling. Data is changed directly through the
 * server's Switchboard, in the same process, while the timed calls go through the client. The
 * server's folder is temporary and is deleted at the end.
 */
using System.Diagnostics;
using Halvorn.Fennic.Rules.Guilds;
using Halvorn.Fennic.Server;
using Halvorn.Fennic.Server.Calls;
using Halvorn.Fennic.Server.Features.Guilds;
using Halvorn.Fennic.Server.Features.Guilds.Board;
using Microsoft.Extensions.DependencyInjection;

namespace Halvorn.Benchmarks;

/// <summary>
/// What a player waits for who looks for a guild or at the ranking, and what his refresh costs each minute: with the guilds of a new server,
/// and with a thousand of 30 members. A page is to come within 20 ms, and the refresh to cost the same.
/// </summary>
internal static class GuildMeasurement
{
    private const int Guilds = 1000, Members = 30, Rounds = 200;

    public static async Task Run()
    {
        var folder = Directory.CreateTempSubdirectory("fennic").FullName;
        await using (var server = LocalServer.Start(new() { DataFolder = folder }))
        {
            var client = await Client.LogIn(server.Endpoint, "device");
            var id = (string)(await client.Call("user", "getUser"))["result"]!["_id"]!;
            // The page of his own guild needs a membership, so he joins the first guild of the
            // ranking; there must be one already on a new server.
            Change(turn => Join(turn, turn.Documents.ListingsOf<Guild>().Ranking(20, 1)[0], GuildPeople.Member(new(turn.Documents, id, turn.Now))));
            await Measure();
            // Each guild gets a turn of its own, so no single change holds all 30,000 members.
            for (var number = 0; number < Guilds; number++) Change(turn => Fill(turn, number));
            await Measure();

            async Task Measure()
            {
                var count = 0;
                // The deed hands its result out through the captured variable, which is read right
                // after Change returns.
                Change(turn => count = turn.Documents.ListingsOf<Guild>().Count());
                Console.WriteLine($"{count} guilds:");
                await Time("  a page of the search", "guild", "getGuildSuggestionsAdvanced", "e", "EN", -1, 1, true, true, 20, 10);
                // Half the count asks for the middle of the ranking, however many guilds there
                // are.
                await Time("  a page of the ranking", "guild", "getGlobalGuildRankingPage", count / 2, 20);
                await Time("  the page of his own guild", "guild", "getGlobalGuildRankingPageForUser", 20);
                await Time("  a refresh", "commands", "executeBatch", (object)new[] { new { command_name = "updateParkSimulation" } }, "batch_lazy");
            }

            async Task Time(string what, string service, string method, params object[] parameters)
            {
                var times = new List<double>();
                for (var round = 0; round < Rounds; round++)
                {
                    var watch = Stopwatch.StartNew();
                    var answer = await client.Call(service, method, parameters);
                    // Taken before the answer is checked, but it includes writing the request and
                    // parsing the reply on the client's side.
                    times.Add(watch.Elapsed.TotalMilliseconds);
                    if (answer["result"] is null) throw new InvalidDataException($"The server refuses: {answer}");
                }
                times.Sort();
                // Of 200 sorted times these are numbers 100 and 190, counted from 0: the middle
                // one, and one that leaves out the nine slowest.
                Console.WriteLine($"{what}: {times[Rounds / 2]:0.0} ms, at worst {times[Rounds * 95 / 100]:0.0} ms");
            }

            void Change(Action<Turn> deed) => server.Services.GetRequiredService<Switchboard>().Change(turn =>
            {
                deed(turn);
                return true;
            });

            void Join(Turn turn, string guild, GuildMember member) => server.Services.GetRequiredService<Fennic.Server.Features.Guilds.Guilds>()
                .Join(turn.Documents, turn.Documents.Find<Guild>(guild)!, member, turn.Now);

            void Fill(Turn turn, int number)
            {
                var id = ObjectId.New();
                // The number spreads the guilds evenly: even ones are English, and two of three
                // are searching, so 333 of the thousand are both. Xp differs for each, as 999 * 37
                // = 36,963 stays below the modulus.
                var guild = turn.Documents.Add(id, new Guild
                {
                    Id = id, Name = $"Keepers {number}", LanguageCode = number % 2 == 0 ? "EN" : "DE", MaxMembers = 50, Xp = number * 37 % 50_000,
                    Searching = number % 3 > 0, Created = turn.Now, LivedUntil = turn.Now,
                });
                // The first place must be the lead, because the message below is put up in the
                // name of guild.Lead. 30 members stay below the maximum of 50.
                for (var place = 0; place < Members; place++)
                    guild.Members.Add(new()
                    {
                        Id = ObjectId.New(), UserId = ObjectId.New(), Name = $"Keeper {number} {place}", UserLevel = 20, Joined = turn.Now,
                        AvatarId = "icon_product_animal_fennec", LivesByHimself = true,
                        Role = place == 0 ? GuildMemberRole.Lead : GuildMemberRole.Member,
                    });
                // Otherwise its people would first tell what they have lived to see so far.
                turn.Documents.Get<MessageBoard>(id).Put(turn.Now, GuildNotificationType.UserMessage, guild.Lead!, "Good morning!");
            }
        }
        // Comes after the block, whose end has disposed of the server that keeps its data here.
        Directory.Delete(folder, recursive: true);
    }
}
