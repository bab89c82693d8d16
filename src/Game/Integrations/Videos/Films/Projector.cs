/*
 * Plays the part of an ad source with the game's own films. Load waits briefly in a routine on the
 * host and then reports Ready or LoadFailed. Show takes the film out, opens a panel for it and
 * reports its end when the panel calls back.
 */
using System.Collections;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.Integrations.Videos.Ads;

namespace Halvorn.Fennic.Integrations.Videos.Films;

/// <summary>Holds one film ready, and shows it when it is asked to.</summary>
/// <param name="host">Runs what takes time.</param>
/// <param name="rewards">A film that was watched to its end earns something.</param>
public sealed class Projector(Cinema cinema, Component host, string adUnit, bool rewards) : IAdSource
{
    private const double LoadingSeconds = 0.2;

    private AdInfo? reel;
    private bool loading;
    private int reels;

    public event Action<AdInfo>? Ready, Opened, Closed;
    public event Action<AdError>? LoadFailed;
    public event Action<AdError, AdInfo>? ShowFailed;
    public event Action<AdPlacement, AdInfo>? Rewarded;

    public bool ManualLoading { get; set; } = true;

    public void Load()
    {
        // A request during a load is dropped, as the report of the running one serves both.
        if (loading) return;

        loading = true;
        host.StartRoutine(Thread());
    }

    public void Show(string placementId)
    {
        (var shown, reel) = (reel, null);
        // The film is used up even if showing fails. With none held, the report carries a null
        // auction id.
        if (shown is null || cinema.Failure == CinemaFailure.Show)
        {
            ShowFailed?.Invoke(new("There is no film to show."), shown ?? new(adUnit, null));
            return;
        }
        Template.Load("videos/FilmPanel").Create(host.Object).Find<FilmPanel>()!.Play(cinema, reels, watched =>
        {
            // The reward goes first, because an ad stops listening once it is closed.
            if (watched && rewards) Rewarded?.Invoke(new(placementId), shown);
            Closed?.Invoke(shown);
            if (!ManualLoading) Load();
        });
        Opened?.Invoke(shown);
    }

    private IEnumerator Thread()
    {
        yield return Wait.RealSeconds(LoadingSeconds);
        loading = false;
        if (cinema.Failure == CinemaFailure.Load) LoadFailed?.Invoke(new("No film could be loaded."));
        else
        {
            // A film not yet shown is announced again under its old id; otherwise the count rises,
            // as from "interstitial-1" to "interstitial-2".
            reel ??= new(adUnit, $"{adUnit}-{++reels}");
            Ready?.Invoke(reel);
        }
    }
}
