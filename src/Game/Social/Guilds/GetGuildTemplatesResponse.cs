using Halvorn.Fennic.Social.Guilds.Board;
using Halvorn.Fennic.Social.Guilds.Contests;
using Halvorn.Fennic.Social.Guilds.Donations;
using Halvorn.Fennic.Social.Guilds.Emblems;
using Halvorn.Fennic.Social.Guilds.Members;

namespace Halvorn.Fennic.Social.Guilds;

/// <summary>What guilds collect for, compete in and decorate themselves with.</summary>
public sealed class GetGuildTemplatesResponse
{
    public List<VOGuildDonationTemplate> DonationTemplates { get; set; } = [];
    public List<VOGuildContestTemplate> ContestTemplates { get; set; } = [];
    public List<VOGuildStickerPackTemplate> StickerTemplates { get; set; } = [];
    public List<VOGuildLevelTemplate> LevelTemplates { get; set; } = [];
    public List<VOGuildMemberLevelTemplate> MemberLevelTemplates { get; set; } = [];
    public List<VOGuildEmblemPackTemplate> EmblemTemplates { get; set; } = [];
}
