using System.Globalization;
using Halvorn.Core.Service;
using Halvorn.Engine.Device;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.App.Users;

namespace Halvorn.Fennic.Social.Guilds;

/// <summary>How far the player has followed one corner of his guild, kept on this device for each account.</summary>
internal sealed class LastUpdate(string key)
{
    /// <summary>In seconds. Known news that lie further ahead are from a day on which the clock was wrong.</summary>
    private const int Ahead = 3600;

    /// <summary>None before the first news.</summary>
    public EpochTime? Time => long.TryParse(Preferences.Text(Key), CultureInfo.InvariantCulture, out var known) ? new(known) : null;

    private static Preferences Preferences => World.Current.System<Preferences>();

    private string Key => $"{key}_{ServiceLocator.GetService<IUserManager>().User.Id}";

    public bool IsNews(EpochTime? time) => time is not null
        && (Time is not { } known || time > known || (time < known && known > EpochTime.FromDelta(Ahead)));

    /// <returns>Whether that is news; it is remembered.</returns>
    public bool Advance(EpochTime? time)
    {
        if (!IsNews(time)) return false;
        Preferences.Set(Key, $"{time!.ToLong()}");
        return true;
    }
}
