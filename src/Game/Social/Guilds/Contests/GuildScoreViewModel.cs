using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.Ui.Kit;
using SkiaSharp;

namespace Halvorn.Fennic.Social.Guilds.Contests;

/// <summary>Shows a guild's place in a contest.</summary>
public sealed class GuildScoreViewModel : ViewModelBehavior
{
    /// <summary>Of even places, and of odd ones.</summary>
    public static readonly SKColor TEXT_COLOR_01 = new(255, 255, 166), TEXT_COLOR_02 = new(248, 240, 144);

    public Text Rank = null!, Guildname = null!, ScoreText = null!;
    public Panel Background = null!;

    /// <summary>None hides the row.</summary>
    public VOGuildScore? Score
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    }

    private void Refresh()
    {
        Object.ActiveSelf = Score is not null;
        if (Score is not { } score) return;
        (Rank.Content, Guildname.Content, ScoreText.Content) = ($"{score.Rank}", score.Guildname, $"{score.Score}");
        Background.Style = PanelStyle.Plain(score.Rank % 2 == 0 ? TEXT_COLOR_01 : TEXT_COLOR_02, Theme.Radii.Small);
    }
}
