using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Rules.Guilds;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Social.Guilds;

/// <summary>Tells the player how the server has answered what he did in a guild.</summary>
/// <param name="sender">Who asked.</param>
/// <param name="deed">How the keys of the texts begin, such as "guild_invite_accept".</param>
/// <param name="answer">One of <see cref="GuildAnswer"/>.</param>
public sealed class ShowGuildAnswerMessage(object sender, string deed, string answer) : ShowTextMessage(
    sender,
    Loca.Get(answer == GuildAnswer.Success ? $"{deed}_success_text" : $"{deed}_failed_text_{answer}"),
    Loca.Get(answer == GuildAnswer.Success ? $"{deed}_success_title" : $"{deed}_failed_title"),
    answer == GuildAnswer.Success ? "icon_bestaetigen" : "icon_attention");
