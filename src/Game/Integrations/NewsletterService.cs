/*
 * Posts a signup as JSON and turns the answer's code into one of two events. Configure supplies
 * the endpoint, the secret and the game's number, so it has to run before SubscribeToNewsletter.
 * OnAnswer receives the finished call and lets Read find the code in its text.
 */
using System.Security.Cryptography;
using System.Text;
using Halvorn.Core.Service;
using Halvorn.Engine.Device;
using Halvorn.Engine.Scene;
using Marvet.Languages;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Halvorn.Fennic.Integrations;

/// <summary>Signs players up for the publisher's newsletter. Each question ends in one of the two events.</summary>
public sealed class NewsletterService : IConfigurable
{
    private const int Accepted = 100, NoAnswer = 300;

    private string endpoint = "", secret = "";
    private int game;

    public event Action? OnSuccess;

    /// <summary>With a number that says why, and the reason in words if there is one.</summary>
    public event Action<int, string?>? OnError;

    public void SubscribeToNewsletter(string address, SystemLanguage language)
    {
        // The member names become the JSON keys, so renaming one changes what is sent. The hash
        // covers the address directly followed by the secret.
        var question = JsonConvert.SerializeObject(new
        {
            hash = Convert.ToHexStringLower(SHA1.HashData(Encoding.UTF8.GetBytes(address + secret))),
            email = address,
            publishergameid = game,
            language = LanguageHelper.GetLanguageCode(language),
        });
        var call = new HttpCall(endpoint, body: Encoding.UTF8.GetBytes(question));
        call.Headers["Content-Type"] = "multipart/form-data";
        World.Current.System<Http>().Send(call).OnDone(OnAnswer);
    }

    void IConfigurable.Configure(IConfig config)
    {
        (endpoint, secret) = (config.GetValue("newsletter/endpoint") ?? "", config.GetValue("newsletter/secret") ?? "");
        // A missing or unreadable number leaves 0 here.
        _ = int.TryParse(config.GetValue("newsletter/game"), out game);
    }

    private void OnAnswer(HttpCall call)
    {
        var code = call.Error is null ? Read(call.Text) : NoAnswer;
        if (code == Accepted) OnSuccess?.Invoke();
        else OnError?.Invoke(code, call.Error);
    }

    private static int Read(string answer)
    {
        // An object without a code gives 0, which OnAnswer reports as an error. Text that isn't a
        // JSON object gives NoAnswer.
        try { return (int?)JObject.Parse(answer)["code"] ?? 0; }
        catch (JsonException) { return NoAnswer; }
    }
}
