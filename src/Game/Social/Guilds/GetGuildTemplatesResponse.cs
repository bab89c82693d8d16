using Halvorn.Fennic.Social.Guilds.Board;
using Halvorn.Fennic.Social.Guilds.Contests;
using Halvorn.Fennic.Social.Guilds.Donations;
using Halvorn.Fennic.Social.Guilds.Emblems;
using Halvorn.Fennic.Social.Guilds.Members;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Social.Guilds;

/// <summary>What guilds collect for, compete in and decorate themselves with.</summary>
public sealed class GetGuildTemplatesResponse
{
    [JsonProperty("donation_templates")] public List<VOGuildDonationTemplate> DonationTemplates { get; set; } = [];
    [JsonProperty("contest_templates")] public List<VOGuildContestTemplate> ContestTemplates { get; set; } = [];
    [JsonProperty("sticker_templates")] public List<VOGuildStickerPackTemplate> StickerTemplates { get; set; } = [];
    [JsonProperty("level_templates")] public List<VOGuildLevelTemplate> LevelTemplates { get; set; } = [];
    [JsonProperty("member_level_templates")] public List<VOGuildMemberLevelTemplate> MemberLevelTemplates { get; set; } = [];
    [JsonProperty("emblem_templates")] public List<VOGuildEmblemPackTemplate> EmblemTemplates { get; set; } = [];
}
