/*
 * Sends the server one status code per milestone: login, the loading screen going away, the first
 * scrolling, and five minutes after that. Each login starts the sequence afresh through Begin,
 * which first calls Stop, and an ErrorMessage ends it until the next login.
 */
using System.Collections;
using Halvorn.Core.Messages;
using Halvorn.Core.WebServices;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.App.Errors;
using Halvorn.Fennic.App.Login;
using Halvorn.Fennic.Input;
using Halvorn.Fennic.Ui.Loading;
using Newtonsoft.Json.Linq;

namespace Halvorn.Fennic.App.Calls;

/// <summary>Reports how far a player comes in the first minutes after a login, until an error happens.</summary>
public sealed class HealthStatsService : BaseService
{
    private readonly MvtJsonCall<JToken?> sendStatus;
    private readonly IMessageBus bus;
    private readonly ICoroutineStarter routines;
    private MessageSubscriptionToken? entered, moved;
    private Routine? playing;

    public HealthStatsService(IRemoteServices remoting, IMessageBus bus, ICoroutineStarter routines) : base(remoting, "HealthStats")
    {
        (this.bus, this.routines) = (bus, routines);
        // Unasked lets a status go out without first pushing the waiting commands, and a refusal
        // with ServerErrors.Other is only logged instead of ending the run.
        sendStatus = new(this, "sendStatus") { Unasked = true };
        bus.Subscribe<UserLoggedInMessage>(_ => Begin());
        bus.Subscribe<ErrorMessage>(_ => Stop());
    }

    public enum StatusCode
    {
        LoggedIn = 100,
        EnteredPark = 200,
        CameraMoved = 300,
        PlayedFiveMinutes = 400,
    }

    public void SendStatus(StatusCode code) => sendStatus.Send((int)code);

    private void Begin()
    {
        // A second login without an error in between would otherwise leave two sets of
        // subscriptions and report each step twice.
        Stop();
        SendStatus(StatusCode.LoggedIn);
        entered = bus.Subscribe<LoadingScreenHiddenMessage>(_ =>
        {
            SendStatus(StatusCode.EnteredPark);
            entered?.Dispose();
        });
        moved = bus.Subscribe<FirstTimeScrollingMessage>(_ =>
        {
            SendStatus(StatusCode.CameraMoved);
            playing = routines.StartCoroutine(Play());
            moved?.Dispose();
        });
    }

    private IEnumerator Play()
    {
        // The 300 seconds count from the first scrolling, not from the login.
        yield return Wait.Seconds(300);
        SendStatus(StatusCode.PlayedFiveMinutes);
    }

    private void Stop()
    {
        entered?.Dispose();
        moved?.Dispose();
        routines.StopCoroutine(playing);
    }
}
