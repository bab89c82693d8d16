using Halvorn.Engine.Input;
using Halvorn.Fennic.Integrations.Videos;
using Halvorn.Fennic.Integrations.Videos.Films;
using PublisherServices = Marvet.Services.Core.ServiceManager;

namespace Halvorn.Tests.Play.Videos;

/// <summary>What a player does when a video has been asked for.</summary>
internal static class Watching
{
    extension(TestGame game)
    {
        public VideoAdService Videos => PublisherServices.GetService<VideoAdService>();

        /// <summary>Agrees if he is asked, and goes on until the film runs.</summary>
        public void BeginFilm()
        {
            game.Run(0.5);
            if (game.Videos.IsShowingConsentPopup) game.Click("BtnAccept");
            game.Until(() => game.Videos.IsShowingAd, "the film runs");
        }

        public void WatchFilm()
        {
            game.BeginFilm();
            game.Run(FilmPanel.Seconds + 0.5);
        }

        public void BreakFilmOff()
        {
            game.BeginFilm();
            game.Run(1);
            game.Player.Press(Key.Escape);
            game.Run(0.5);
        }
    }
}
