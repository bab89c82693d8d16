using Halvorn.Fennic.Rules.CrossPromotion;
using Halvorn.Fennic.Rules.Login;
using Halvorn.Fennic.Rules.Newsletter;
using Halvorn.Fennic.Rules.Users;
using Halvorn.Fennic.Rules.Videos;

namespace Halvorn.Fennic.Server;

/// <summary>How a server is to run.</summary>
public sealed record ServerOptions
{
    /// <summary>Where players and parks are kept.</summary>
    public required string DataFolder { get; init; }

    /// <summary>The port on 127.0.0.1; 0 takes any that is free.</summary>
    public int Port { get; init; }

    public TimeProvider Time { get; init; } = TimeProvider.System;

    /// <summary>Where all chances are drawn from: young animals, cards, prizes. Only one player is served at a time.</summary>
    public Random Luck { get; init; } = Random.Shared;

    /// <summary>What the server serves: tables, texts, packs, parks.</summary>
    public string ContentFolder { get; init; } = Path.Combine(AppContext.BaseDirectory, "content", "server");

    /// <summary>Answers cheats, time skips and developer logins.</summary>
    public bool Developer { get; init; }

    /// <summary>New players learn step by step, in a park that is made ready for it. Otherwise all that they would learn is open.</summary>
    public bool Tutorial { get; init; } = true;

    /// <summary>New players begin far up, with a large zoo and money: all that there is can be looked at.</summary>
    public bool HeadStart { get; init; }

    /// <summary>The tasks of the story and the challenges begin when their time has come.</summary>
    public bool Story { get; init; } = true;

    /// <summary>Dialogues, cutscenes and tips come by themselves.</summary>
    public bool Guidance { get; init; } = true;

    /// <summary>New players begin with a camera that comes nearer by itself. Without it, animals are too small to be seen eating.</summary>
    public bool AutoZoom { get; init; } = true;

    /// <summary>Players are dealt daily tasks.</summary>
    public bool DailyTasks { get; init; } = true;

    /// <summary>There are achievements to reach.</summary>
    public bool Achievements { get; init; } = true;

    /// <summary>Events come on their days of the year.</summary>
    public bool Events { get; init; } = true;

    /// <summary>
    /// The neighbours answer, visit, write and look for friends, and the people of the guilds do there what members do.
    /// </summary>
    public bool Neighbours { get; init; } = true;

    /// <summary>Begins in maintenance.</summary>
    public bool Maintenance { get; init; }

    /// <summary>Shared with the client, which proves with it what version it is.</summary>
    public string VersionSalt { get; init; } = GameVersion.DefaultSalt;

    /// <summary>Shared with the client, which proves with it that a video was watched.</summary>
    public string VideoSecret { get; init; } = VideoProof.DefaultSecret;

    /// <summary>Shared with the client, which proves with it that the player has installed another game of the publisher.</summary>
    public string InstallKey { get; init; } = CrossPromotionUtils.DefaultKey;

    /// <summary>Shared with the client, which proves with it that it asks for the newsletter.</summary>
    public string NewsletterKey { get; init; } = NewsletterProof.DefaultKey;

    /// <summary>Shared with the client, which has to know it to delete an account.</summary>
    public string DeletionSecret { get; init; } = AccountDeletion.DefaultSecret;
}
