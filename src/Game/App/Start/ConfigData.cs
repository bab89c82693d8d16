/*
 * Turns the settings tree into typed values, all within the constructor. Its local functions look
 * up paths such as "cdn/baseurl": Text gives null for a missing node, while Number and Flag throw
 * a FormatException for text they cannot read. Most settings may be missing and have a default or
 * stay null; the three numbers for retries and timeouts and the node "portalconnections" may not.
 * An exception from here stops the start, since Bootstrap loads the settings in Create.
 */
using System.Globalization;
using Halvorn.Core.Resources;
using Halvorn.Fennic.Integrations.Attribution;
using Halvorn.Fennic.Integrations.CrossPromotion;
using Halvorn.Fennic.Integrations.Videos;
using Halvorn.Fennic.Integrations.Videos.Films;
using Halvorn.Fennic.Rules.CrossPromotion;
using Halvorn.Fennic.Rules.Videos;

namespace Halvorn.Fennic.App.Start;

/// <summary>The settings that come with the game.</summary>
public sealed class ConfigData
{
    internal ConfigData(IGraphSerializer root)
    {
        (MaxRetries, Timeout, MaxTimeout) = (Number("maxRetries"), Number("timeout"), Number("maxTimeout"));
        Remote = new(Text("remote/endpoint"), Text("remote/credentials"));
        Cdn = new(Text("cdn/baseurl"));
        Support = new(Text("support/baseurl") ?? "", Text("support/game") ?? "");
        VideoSecret = Text("videos/secret") ?? VideoProof.DefaultSecret;
        // Upper and lower case do not matter. A name that the enum does not have throws an
        // ArgumentException, not the FormatException of the other settings.
        var failure = Enum.Parse<CinemaFailure>(Text("videos/failure") ?? nameof(CinemaFailure.None), ignoreCase: true);
        Videos = new(Text("videos/appkey") ?? "fennic", failure, Flag("videos/logallevents"));
        // A missing game number counts as 0, but one that is there and is no whole number still
        // throws. Number alone would throw in both cases.
        Attribution = new(
            Text("attribution/app") ?? "", Text("attribution/game") is null ? 0 : Number("attribution/game"),
            Text("attribution/level") ?? "", Text("attribution/purchase") ?? "", Text("attribution/tutorial") ?? "");
        StorePage = Text("store/page");
        CrossPromotion = new(
            Text("crosspromotion/webhost") ?? "", Text("crosspromotion/mobilehost") ?? "",
            Text("crosspromotion/game") is null ? 0 : Number("crosspromotion/game"),
            Text("crosspromotion/installkey") ?? CrossPromotionUtils.DefaultKey);
        // Without this node Debug stays null and HasDebug is false, so Bootstrap shows neither the
        // developer login nor the debug view.
        if (root.GetChildNode("debug") is not null)
        {
            Debug = new(
                Flag("debug/debugsession"), Text("debug/sessionid") ?? "", Flag("debug/extended"), Flag("debug/showlogin"),
                Flag("debug/testerversion"));
        }
        var portal = root.GetChildNode("portalconnections") ?? throw new FormatException("\"portalconnections\" is missing.");
        PortalConnectionDatas = [.. portal.GetChildNodes("connection").Select(static node =>
            new PortalConnectionData(node.GetAttribute("languageId", ""), node.GetAttribute("appKey", "")))];
        PortalEndpoint = portal.GetAttribute("endpoint", "");
        (PortalNameMask, PortalPasswordMask) = (Bytes("nameMask"), Bytes("passwordMask"));

        // Two hex digits make one byte: "0AFF" gives 10 and 255. An odd number of digits or any
        // other character throws a FormatException.
        byte[] Bytes(string attribute) => Convert.FromHexString(portal.GetAttribute(attribute, ""));
        string? Text(string path) => root.GetChildNode(path)?.Text;
        // Required unless the caller checks first: a missing node gives null, which does not parse
        // and so throws. The invariant culture keeps the result independent of the player's
        // language.
        int Number(string path) =>
            int.TryParse(Text(path), CultureInfo.InvariantCulture, out var number) ? number : throw Wrong(path, "whole number");
        // A missing node means false, but a wrong word does not: "yes" throws with the path and
        // what was wanted.
        bool Flag(string path) => Text(path) is { } text && (bool.TryParse(text, out var flag) ? flag : throw Wrong(path, "true or false"));
        FormatException Wrong(string path, string wanted) => new($"\"{path}\" is \"{Text(path)}\" and should be: {wanted}.");
    }

    /// <summary>How often a message is sent before the player is asked.</summary>
    public int MaxRetries { get; }

    public int Timeout { get; }
    public int MaxTimeout { get; }
    public RemoteData Remote { get; }
    public CdnData Cdn { get; }
    public SupportData Support { get; }

    /// <summary>Shared with the server, which knows by it that a video was watched in the game.</summary>
    public string VideoSecret { get; }

    public VideoData Videos { get; }
    public AttributionData Attribution { get; }

    /// <summary>Where players get the newest version, if there is such a place.</summary>
    public string? StorePage { get; }

    public CrossPromotionData CrossPromotion { get; }
    public DebugData? Debug { get; }
    public bool HasDebug => Debug is not null;
    public IReadOnlyList<PortalConnectionData> PortalConnectionDatas { get; }

    /// <summary>The web portal's address; "{0}" stands for the language in lower case.</summary>
    public string PortalEndpoint { get; }

    /// <summary>What earlier versions have masked the stored name with.</summary>
    public byte[] PortalNameMask { get; }

    /// <summary>What earlier versions have masked the stored password with.</summary>
    public byte[] PortalPasswordMask { get; }
}
