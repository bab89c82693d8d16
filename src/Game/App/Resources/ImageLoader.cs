using System.Collections;
using Halvorn.Core.Application;
using Halvorn.Core.Messages;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Device;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.App.Start;

namespace Halvorn.Fennic.App.Resources;

/// <summary>Fetches pictures for the interface from the content server, one at a time, and keeps them until the game ends.</summary>
public sealed class ImageLoader(IMessageBus messageBus, ICoroutineStarter routines, IConfigDataProvider config)
    : InitializableService(messageBus)
{
    private readonly Dictionary<Uri, Sprite> loaded = [];

    /// <summary>Who waits for each picture. The first one is on its way.</summary>
    private readonly OrderedDictionary<Uri, List<Request>> pending = [];

    /// <summary>Even while nothing is pending: who hears of the last picture may ask for another one.</summary>
    private bool working;

    public void Load(Request request)
    {
        if (loaded.TryGetValue(request.Uri, out var known)) request.Finish(known, null);
        else if (pending.TryGetValue(request.Uri, out var others))
        {
            request.ShowIndicator();
            others.Add(request);
        }
        else
        {
            request.ShowIndicator();
            pending.Add(request.Uri, [request]);
            if (!working) routines.StartCoroutine(Work());
        }
    }

    protected override void InitializeSelf() => IsInitializedSelf = true;

    protected override void DeInitializeSelf() { }

    private IEnumerator Work()
    {
        working = true;
        while (pending.Count > 0)
        {
            var (address, waiting) = pending.GetAt(0);
            var call = World.Current.System<Http>().Send(new HttpCall(address.AbsoluteUri) { Patience = config.ConfigData.Timeout });
            yield return Wait.Until(() => call.Done);
            var sprite = call.Error is null ? Sprite.Read(address.AbsoluteUri, call.Bytes) : null;
            if (sprite is not null) loaded[address] = sprite;
            pending.RemoveAt(0);
            foreach (var request in waiting) request.Finish(sprite, call.Error ?? "It is no picture.");
        }
        working = false;
    }

    /// <summary>A picture that somebody wants.</summary>
    /// <param name="address">Seen from the content server's folder of pictures, unless it is a whole address.</param>
    public sealed class Request(string address)
    {
        private Spinner? indicator;

        public Uri Uri { get; } = new(new Uri($"{Bootstrap.ServerIp}assets/images/"), address);
        public Action<Sprite>? OnSuccess { get; set; }
        public Action<string>? OnError { get; set; }

        /// <summary>Called last, with or without the picture.</summary>
        public Action? OnFinished { get; set; }

        /// <summary>Where a sign turns until the picture is there.</summary>
        public SceneObject? LoadIndicatorParent { get; set; }

        /// <summary>Shows the picture.</summary>
        public Image? Icon { get; set; }

        internal void ShowIndicator()
        {
            if (!LoadIndicatorParent.Exists()) return;
            if (Icon.Exists()) Icon.Sprite = null;
            indicator = LoadIndicatorParent.Create("Loading").Add<Spinner>();
        }

        /// <summary>Whatever its callbacks do, the next picture has its turn.</summary>
        internal void Finish(Sprite? sprite, string? error)
        {
            if (indicator.Exists()) indicator.Object.Destroy();
            if ((sprite is null ? error : Deliver(sprite)) is { } trouble) Tell(() => OnError?.Invoke(trouble));
            Tell(OnFinished);
        }

        private static void Tell(Action? callback)
        {
            try { callback?.Invoke(); }
            catch (Exception failure) { Log.Exception(failure); }
        }

        /// <returns>Why who asked for the picture could not use it, if so.</returns>
        private string? Deliver(Sprite sprite)
        {
            try
            {
                if (Icon.Exists()) Icon.Sprite = sprite;
                OnSuccess?.Invoke(sprite);
                return null;
            }
            catch (Exception failure)
            {
                Log.Warning($"[ImageLoader] {Uri} can't be shown: {failure}");
                return failure.Message;
            }
        }
    }
}
