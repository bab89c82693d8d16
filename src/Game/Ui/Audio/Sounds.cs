/*
 * Names sound effects for callers that hold no ISoundManager; both PlaySound overloads fetch it
 * from the ServiceLocator at each call, so it has to be registered by then. Without maxDelay, the
 * manager's usual half second applies. Neither overload passes a loop or a mixer group, so the
 * sound plays once, in the SFX group. Without a source, the same clip starts at most once per
 * frame, unless ignoreAlreadyPlaying is set.
 */
using Halvorn.Core.Service;

namespace Halvorn.Fennic.Ui.Audio;

/// <summary>The names of the usual sound effects, and the shortest way to play one.</summary>
public static class Sounds
{
    /// <summary>
    /// The manager looks for the value first among the names of the definitions, then among the
    /// paths of their clips. The comparison is exact, including case, so a changed value needs a
    /// definition that matches it.
    /// </summary>
    public const string COLLECT_MONEY = "collect_coin";
    public const string COLLECT_XP = "xp_einsammeln";
    public const string CLEAN_ENCLOSURE = "schrubben";
    public const string HANDLE_WATER = "watering_can";
    public const string REMOVE_TRASH = "remove_trash";
    public const string EMPTY_DUSTBIN = "empty_bin";
    public const string LEVEL_UP = "level_up";
    public const string ACHIEVEMENT_UNLOCKED = "achievment_erreicht";
    public const string FENCE = "fence_place";
    public const string UPGRADE = "upgrade";
    public const string THROW = "throw";
    public const string MINIGAME_CROW_01 = "kraehe_01";
    public const string MINIGAME_CROW_02 = "kraehe_02";
    public const string MINIGAME_CROW_03 = "kraehe_03";
    public const string BALL_DROP = "ball_drop";
    public const string BALL_KICK = "ball_kick";
    public const string NEW_TASK = "neues_quest";
    public const string SEASON_LEVEL = "season_level";
    public const string APPLAUSE = "applause";
    /// <summary>
    /// As constants, these values are compiled into the code that uses them; other assemblies see a
    /// change only once they are rebuilt.
    /// </summary>
    public const string BOOSTER_OPEN = "booster_open";
    public const string BOOSTER_CHEST_FLY_IN = "booster_chest_fly_in";
    public const string BOOSTER_RUMBLE_OPEN = "booster_chest_rumble_open";
    public const string BOOSTER_CARD_GENERIC = "booster_card_flip";
    public const string BOOSTER_REVEAL_COMMON = "booster_flip_common";
    public const string BOOSTER_REVEAL_RARE = "booster_flip_rare";
    public const string BOOSTER_REVEAL_EPIC = "booster_flip_epic";
    public const string BOOSTER_REVEAL_LEGENDARY = "booster_flip_legendary";
    public const string CLEAN_DEBRIS = "region_savanna_debris";
    public const string COLLECT_NPC_GIFT = "npc_collect_gift";

    /// <inheritdoc cref="ISoundManager.PlaySound(string, float, IAudioSource?, bool, bool, string)"/>
    public static void PlaySound(string name, IAudioSource? source = null, bool ignoreAlreadyPlaying = false) =>
        ServiceLocator.GetService<ISoundManager>().PlaySound(name, source, ignoreAlreadyPlaying);

    /// <inheritdoc cref="ISoundManager.PlaySound(string, float, IAudioSource?, bool, bool, string)"/>
    public static void PlaySound(string name, float maxDelay, IAudioSource? source = null, bool ignoreAlreadyPlaying = false) =>
        ServiceLocator.GetService<ISoundManager>().PlaySound(name, maxDelay, source, ignoreAlreadyPlaying);
}
