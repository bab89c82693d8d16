/*
 * Checks in which order the batch of commands and the direct calls of services reach the server.
 * The test class is itself the server, which notes each method in sent and keeps the call
 * unanswered, and also the starter of coroutines, which run in the world of the screen. A Purchase
 * puts a command into the batch, a service then asks something, and sent shows what left and when.
 * Answers come only from AnswerBatch, so a batch stays under way until a test ends it.
 */
using System.Collections;
using Halvorn.Core.WebServices;
using Halvorn.Engine.Device;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.App.Calls;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.App.Json;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Social.Friends;
using Halvorn.Tests.Game.Parks;
using Halvorn.Tests.Game.Ui;
using Newtonsoft.Json.Linq;

namespace Halvorn.Tests.Game.Calls;

/// <summary>What the player asks of the server never overtakes what he has done before.</summary>
public sealed class OrderTests : IDisposable, IRemoteServices, ICoroutineStarter
{
    private readonly string folder = Directory.CreateTempSubdirectory("fennic").FullName;
    private readonly GameScreen screen = new();
    private readonly BatchManager batches;
    private readonly FriendsService friends;
    private readonly List<string> sent = [];
    /// <summary>
    /// Calls wait here in the order they were sent, so the oldest is answered first.
    /// </summary>
    private readonly Queue<(IAsyncCall Call, WebMessage Message)> unanswered = [];

    public OrderTests()
    {
        RemoteServices.Converter = new ClientJsonConverter();
        screen.World.System<Folders>().Data = folder;
        screen.World.Clock.Steady = true;
        screen.Services.RegisterInstance<ICoroutineStarter>(null, this);
        screen.Services.RegisterInstance<IInstanceManager>(null, new TestParks());
        var constants = new GameConstants(screen.Bus, this);
        var table = constants.GetRequest();
        // The constants are read as if the server had delivered them, with numbers as strings, and
        // count only after ProcessResult and the registration below.
        table.Read(JObject.FromObject(new { batch_timer_delay = "15", client_request_cooldown = "2" }));
        table.ProcessResult(null);
        screen.Services.RegisterInstance<IGameConstants>(null, constants);
        batches = new(screen.Bus, new BatchService(this, screen.Bus), this, this);
        screen.Services.RegisterInstance<IBatchManager>(null, batches);
        // Comes after the constants, the parks and the manager are registered, so that they can be
        // found among the services from here on.
        batches.Initialize();
        friends = new(this);
    }

    public string Endpoint { get; set; } = "";

    /// <summary>All calls by which something changes, found by their names: the others get or refresh what the game shows.</summary>
    public static TheoryData<Type, string> Deeds =>
    [
        .. from service in typeof(BatchService).Assembly.GetTypes()
           where service.IsSubclassOf(typeof(BaseService)) && service != typeof(BatchService)
           from call in service.GetProperties()
           where call.PropertyType is { IsGenericType: true } type && type.GetGenericTypeDefinition() == typeof(MvtJsonCall<>)
               && !call.Name.StartsWith("get") && !call.Name.StartsWith("refresh") && call.Name != "adjustData"
           select (service, call.Name),
    ];

    [Theory]
    [MemberData(nameof(Deeds))]
    public void What_he_has_done_goes_first(Type service, string call)
    {
        new Purchase().Execute();
        // Each service is built with this class as its server, so it needs a constructor that
        // takes one. The call is dynamic because the type argument of MvtJsonCall differs from
        // property to property.
        dynamic asked = service.GetProperty(call)!.GetValue(Activator.CreateInstance(service, this))!;
        asked.Send();
        // Nothing has been answered here, so the call follows right behind the batch and does not
        // wait for its result.
        Assert.Equal(["executeBatch", asked.Method], sent);
    }

    [Fact]
    public void While_a_batch_is_under_way_a_question_waits_for_the_next_one_too()
    {
        new Purchase().Execute();
        batches.ExecuteBatch();
        // The first batch has already left, so this purchase needs another one, which cannot go
        // before the first is answered.
        new Purchase().Execute();
        friends.AcceptInvite("1");
        friends.AcceptInvite("2");
        Assert.Equal(["executeBatch"], sent);
        AnswerBatch();
        // One answer releases the second batch and both invites behind it. They share that batch
        // and again do not wait for its answer.
        Assert.Equal(["executeBatch", "executeBatch", "acceptInvite", "acceptInvite"], sent);
    }

    [Fact]
    public void What_the_game_asks_by_itself_sends_nothing_and_waits_for_nothing()
    {
        new Purchase().Execute();
        // The purchase stays in its batch, since this call neither pushes it out nor is held back
        // by it.
        friends.GetFriends(12, 0);
        Assert.Equal(["getFriends"], sent);
    }

    [Fact]
    public void When_the_run_has_ended_nothing_waits_for_its_batches()
    {
        new Purchase().Execute();
        // With the game terminated the invite leaves alone and the purchase before it is not sent.
        batches.GameTerminated = true;
        friends.AcceptInvite("1");
        Assert.Equal(["acceptInvite"], sent);

        batches.GameTerminated = false;
        batches.ExecuteBatch();
        new Purchase().Execute();
        friends.AcceptInvite("2");
        // Sent keeps names only, so its last entry is one of the invites 2 and 3. No further batch
        // leaves, though purchases have been made since the last one.
        batches.DeInitialize();
        new Purchase().Execute();
        friends.AcceptInvite("3");
        Assert.Equal(["acceptInvite", "executeBatch", "acceptInvite"], sent);
    }

    public WebMessage CreateMessage() => WebMessage.CreateMessage();

    public void QueueMessage(IAsyncCall call, WebMessage message)
    {
        // Only notes the call and returns, so whatever depends on a result stays pending.
        sent.Add(message.CurrentPostData!.Method!);
        unanswered.Enqueue((call, message));
    }

    public void ResetQueueTries() { }

    public Routine StartCoroutine(IEnumerator routine) => screen.World.Routines.Start(routine);

    public void StopCoroutine(Routine? routine) => routine?.Stop();

    public void Dispose()
    {
        // The screen goes first, because its world has its data in the folder that is deleted
        // next.
        screen.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    private void AnswerBatch()
    {
        // The oldest call must be a batch, as the answer has the form of one. Its single success
        // matches the single purchase in the first batch.
        var (call, message) = unanswered.Dequeue();
        call.HandleResult(message, """{"result": {"batch_id": "batch_lazy", "batch": [{"success": true}]}}""");
    }

    /// <summary>
    /// Does nothing and adds no data of its own, so only its presence in the batch matters.
    /// </summary>
    private sealed class Purchase : AbstractCommand
    {
        public override string CommandName => "buyItem";

        protected override void ExecuteCommand() { }

        protected override void AddTransferData(Dictionary<string, object?> data) { }
    }
}
