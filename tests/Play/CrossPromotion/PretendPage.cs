using System.Text;
using Halvorn.Engine.Device;
using Halvorn.Engine.Scene;
using Newtonsoft.Json.Linq;

namespace Halvorn.Tests.Play.CrossPromotion;

/// <summary>Stands in for a platform that can show web pages, and for the page that says things to the game.</summary>
internal sealed class PretendPage : IWebView
{
    public event Action<string>? Message, Failed;

    public bool Visible { get; set; }
    public string Address { get; private set; } = "";

    /// <summary>What the game has run in the page.</summary>
    public List<string> Scripts { get; } = [];

    public void Load(string address) => Address = address;

    public void Run(string script) => Scripts.Add(script);

    public void Say(object message) => Message?.Invoke(message as string ?? JObject.FromObject(message).ToString());

    public void Fail(string reason) => Failed?.Invoke(reason);

    /// <summary>Asks which of these games are installed, and reads the answer.</summary>
    public JArray AskForApps(string apps)
    {
        Say(new { action = "GetInstalledApps", promotedPackages = Convert.ToBase64String(Encoding.UTF8.GetBytes(Uri.EscapeDataString(apps))) });
        var answer = Scripts[^1]["setInstalledAppsBase64('".Length..^"');".Length];
        return (JArray)JObject.Parse(Uri.UnescapeDataString(Encoding.UTF8.GetString(Convert.FromBase64String(answer))))["Data"]!;
    }

    public static PretendPage In(World world)
    {
        var page = new PretendPage();
        world.System<WebViews>().Create = () => page;
        return page;
    }
}
