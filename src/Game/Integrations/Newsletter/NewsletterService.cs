using System.Text;
using System.Text.RegularExpressions;
using Halvorn.Core.Service;
using Halvorn.Engine.Device;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Rules.Newsletter;
using Marvet.Languages;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Integrations.Newsletter;

/// <summary>Signs players up for the publisher's newsletter. Each question ends in one of the two events.</summary>
public sealed class NewsletterService : IConfigurable
{
    private const int Accepted = 100, NoAnswer = 300;
    private const double Patience = 15;

    /// <summary>The forms that an address may have: names with dots or in quotes, and a domain with at least one dot.</summary>
    private static readonly Regex Address = new(
        """
        ^((([a-z]|\d|[!#\$%&'\*\+\-\/=\?\^_`{\|}~]|[\u00A0-\uD7FF\uF900-\uFDCF\uFDF0-\uFFEF])+(\.([a-z]|\d|[!#\$%&'\*\+\-\/=\?\^_`{\|}~]|[\u00A0-\uD7FF\uF900-\uFDCF\uFDF0-\uFFEF])+)*)|((\x22)((((\x20|\x09)*(\x0d\x0a))?(\x20|\x09)+)?(([\x01-\x08\x0b\x0c\x0e-\x1f\x7f]|\x21|[\x23-\x5b]|[\x5d-\x7e]|[\u00A0-\uD7FF\uF900-\uFDCF\uFDF0-\uFFEF])|(\\([\x01-\x09\x0b\x0c\x0d-\x7f]|[\u00A0-\uD7FF\uF900-\uFDCF\uFDF0-\uFFEF]))))*(((\x20|\x09)*(\x0d\x0a))?(\x20|\x09)+)?(\x22)))@((([a-z]|\d|[\u00A0-\uD7FF\uF900-\uFDCF\uFDF0-\uFFEF])|(([a-z]|\d|[\u00A0-\uD7FF\uF900-\uFDCF\uFDF0-\uFFEF])([a-z]|\d|-|\.|_|~|[\u00A0-\uD7FF\uF900-\uFDCF\uFDF0-\uFFEF])*([a-z]|\d|[\u00A0-\uD7FF\uF900-\uFDCF\uFDF0-\uFFEF])))\.)+(([a-z]|[\u00A0-\uD7FF\uF900-\uFDCF\uFDF0-\uFFEF])|(([a-z]|[\u00A0-\uD7FF\uF900-\uFDCF\uFDF0-\uFFEF])([a-z]|\d|-|\.|_|~|[\u00A0-\uD7FF\uF900-\uFDCF\uFDF0-\uFFEF])*([a-z]|[\u00A0-\uD7FF\uF900-\uFDCF\uFDF0-\uFFEF])))\.?$
        """,
        RegexOptions.IgnoreCase | RegexOptions.CultureInvariant | RegexOptions.NonBacktracking);

    private string endpoint = "", stagingEndpoint = "", secret = "";
    private int game;

    public event Action? OnSuccess;

    /// <summary>With a number that says why, and the reason in words if there is one.</summary>
    public event Action<int, string?>? OnError;

    /// <summary>For testers, whose addresses don't belong on the list.</summary>
    public bool UseDevServer { get; set; }

    public string SubscriptionUri => UseDevServer ? stagingEndpoint : endpoint;

    /// <summary>Whether it looks like an address. Only the service can tell whether it is one.</summary>
    public static bool IsEmailValid(string address) => Address.IsMatch(address);

    /// <param name="language">In which the player would like to read it.</param>
    public void SubscribeToNewsletter(string address, SystemLanguage language) => SubscribeToNewsletter(new(
        NewsletterProof.Hash(address, secret), address, game, LanguageHelper.GetLanguageCode(language)));

    public void SubscribeToNewsletter(NewsletterRequestData data)
    {
        var call = new HttpCall(SubscriptionUri, body: Encoding.UTF8.GetBytes(JsonConvert.SerializeObject(data))) { Patience = Patience };
        // The service expects this name, though it is no form.
        call.Headers["Content-Type"] = "multipart/form-data";
        World.Current.System<Http>().Send(call).OnDone(OnAnswer);
    }

    void IConfigurable.Configure(IConfig config)
    {
        (endpoint, stagingEndpoint) = (config.GetValue("newsletter/endpoint") ?? "", config.GetValue("newsletter/staging") ?? "");
        secret = config.GetValue("newsletter/secret") ?? NewsletterProof.DefaultKey;
        _ = int.TryParse(config.GetValue("newsletter/game"), out game);
        UseDevServer = bool.TryParse(config.GetValue("debug/testerversion"), out var tester) && tester;
    }

    private void OnAnswer(HttpCall call)
    {
        var (code, reason) = call.Error is null ? Read(call.Text) : (NoAnswer, call.Error);
        if (code == Accepted) OnSuccess?.Invoke();
        else OnError?.Invoke(code, reason);
    }

    private static (int Code, string? Reason) Read(string answer)
    {
        try { return JsonConvert.DeserializeObject<NewsletterResponseData>(answer) is { } data ? (data.Code, null) : (NoAnswer, "The answer is empty."); }
        catch (JsonException error) { return (NoAnswer, error.Message); }
    }
}
