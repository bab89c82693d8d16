using System.Numerics;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;

namespace Halvorn.Fennic.Integrations.Videos.Films;

/// <summary>Covers the game with a short film and counts its seconds down. The player may break it off.</summary>
public sealed class FilmPanel : Component, ICancelTarget
{
    public const float Seconds = 5;

    /// <summary>A frame that took longer wasn't watched.</summary>
    private const float LongestFrame = 0.25f;

    /// <summary>How far the camera travels to either side and how much nearer it comes, and how high the stars hop.</summary>
    private const float Pan = 44, Approach = 0.06f, Leap = 10;

    public List<Element> Films { get; } = [];

    /// <summary>The animals of all films.</summary>
    public List<Element> Stars { get; } = [];

    public Bar Progress = null!;
    public Text Countdown = null!;

    private Cinema cinema = null!;
    private Action<bool>? over;
    private Element film = null!;
    private Vector2[] places = [];
    private float played;
    private double lastTime;
    private int secondsShown;

    /// <param name="cinema">Says when to stand still.</param>
    /// <param name="number">The films take turns.</param>
    /// <param name="ended">Hears whether it was watched to its end.</param>
    public void Play(Cinema cinema, int number, Action<bool> ended)
    {
        (this.cinema, over, film, lastTime) = (cinema, ended, Films[number % Films.Count], World.Clock.RealTime);
        foreach (var other in Films) other.Object.ActiveSelf = other == film;
        places = [.. Stars.Select(static star => star.Position)];
        ShowMoment();
    }

    [Operation]
    public void OnCancel() => End(watched: false);

    protected override void OnUpdate(float seconds)
    {
        if (over is null) return;

        if (!cinema.Paused) played += Math.Min((float)(World.Clock.RealTime - lastTime), LongestFrame);
        lastTime = World.Clock.RealTime;
        if (played < Seconds) ShowMoment();
        else End(watched: true);
    }

    private void ShowMoment()
    {
        var share = Progress.Value = played / Seconds;
        (film.Position, film.Zoom) = (new(Pan * (1 - 2 * share), 0), 1 + Approach * share);
        for (var i = 0; i < places.Length; i++)
            Stars[i].Position = places[i] + new Vector2(0, Leap * MathF.Abs(MathF.Sin(played * 5 + i * 1.3f)));

        var left = (int)MathF.Ceiling(Seconds - played);
        if (left == secondsShown) return;

        Countdown.Content = StringUtils.FormatNumber(secondsShown = left);
        Countdown.Hop();
    }

    private void End(bool watched)
    {
        (var ended, over) = (over, null);
        Object.Destroy();
        ended?.Invoke(watched);
    }
}
