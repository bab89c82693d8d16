using Halvorn.Engine.Device;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Scene;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Halvorn.Fennic.App.Portal;

/// <summary>Logs in to the web portal, or opens an account there. One of the two callbacks is always called.</summary>
public sealed class PortalConnectionHandler(PortalConnectionData connection)
{
    private const double Patience = 30;

    public required Action<PortalLoginResponse> OnLoginComplete { get; init; }
    public required Action<PortalErrorCode, IPortalErrorMessages?> OnError { get; init; }

    /// <summary>Another portal is asked from now on.</summary>
    public void SetConnectionData(PortalConnectionData data) => connection = data;

    public void Login(string username, string password) =>
        Send(new("action", "login"), new("username", username), new("password", password), new("key", connection.AppKey));

    public void Register(string username, string password, string email) => Send(
        new("action", "register"), new("username", username), new("password", password), new("email", email),
        new("key", connection.AppKey));

    private void Send(params KeyValuePair<string, string>[] form)
    {
        var call = HttpCall.Form(connection.BaseEndpoint, form);
        call.Patience = Patience;
        World.Current.System<Http>().Send(call).OnDone(OnAnswer);
    }

    private void OnAnswer(HttpCall call)
    {
        if (call.Error is not null)
        {
            Log.Warning($"The web portal doesn't answer: {call.Error}");
            OnError(PortalErrorCode.FailedUnknown, null);
        }
        else if (Read(call.Text) is not { } answer) OnError(PortalErrorCode.FailedUnknown, null);
        else if (answer.ToObject<PortalLoginResponse>() is { AccessToken.Length: > 0, Secret.Length: > 0 } login) OnLoginComplete(login);
        else
        {
            var (code, messages) = answer.ToObject<PortalLoginError>()!;
            OnError(code, messages);
        }
    }

    private static JObject? Read(string text)
    {
        try { return JsonConvert.DeserializeObject<JObject>(text); }
        catch (JsonException) { return null; }
    }
}
