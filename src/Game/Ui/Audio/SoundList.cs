using Halvorn.Core.Util;
using Halvorn.Fennic.Rules.Parks;

namespace Halvorn.Fennic.Ui.Audio;

/// <summary>The names of music and surroundings.</summary>
public static class SoundList
{
    public const string BG_LOADINGSCREEN = "music_ladescreen";
    public const string ATMO_NO_VISITORS = "atmo_zaz_no_visitors";
    public const string ATMO_VISITORS = "atmo_visitors";
    public const string ATMO_NIGHT = "atmo_night";
    public const string ATMO_WATER = "atmo_water";
    public const string ATMO_ICE = "atmo_ice";
    public const string ATMO_REHAB = "atmo_rehab";
    public const string BG_GRANDPAS_LETTER = "wondrous_tale";
    public const string BG_PANDA_BOX_OPENED = "music_Hintergrund_02";
    public const string BG_MINIGAME = "music_minigame";
    public const string BG_BOOSTER_GAME = "booster_game";

    public static readonly IReadOnlyList<string> bg_variants = ["magical_ride", "wondrous_tale", "magical_tales"];

    /// <summary>What is played while the player is in a park. Those with a climate of their own have a piece of their own.</summary>
    public static string MusicOf(ParkType park) => park switch
    {
        ParkType.Rehab => "music_park_rehab",
        ParkType.Nocta => "music_park_night",
        ParkType.Aqua or ParkType.Ocean => "music_park_water",
        ParkType.Ice => "music_park_ice",
        _ => BG_GAME,
    };

    /// <summary>One of the park's pieces, as chance has it.</summary>
    public static string BG_GAME => bg_variants.Randomized().First();
}
