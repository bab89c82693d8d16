using System.Collections;
using System.Numerics;
using Halvorn.Core.Service;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Device;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Start;
using Marvet.Languages;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Integrations.CrossPromotion.Menus;

/// <summary>One page of the popup: downloads a list and makes something of it.</summary>
public abstract class CrossPromotionMenu : Component
{
    private const double Patience = 30;

    public virtual CrossPromotionMenuMode MenuMode => CrossPromotionMenuMode.GamesMenu;

    /// <summary>A download is under way.</summary>
    public bool Refreshing { get; set; }

    /// <summary>The player has left while it was.</summary>
    public bool MenuChangedWhileRefreshing { get; set; }

    /// <summary>How long its list still counts as new.</summary>
    public float SecondsUntilRefresh { get; set; }

    /// <summary>Where the cards stand.</summary>
    public SceneObject GridGO = null!;

    public Template ContainerTemplate = null!;

    /// <summary>How large a card is.</summary>
    protected virtual Vector2 LandscapeCellSize => new(260);

    protected virtual Vector2 PortraitCellSize => new(210);

    protected CrossPromotionPopUp PopUp => field ??= Object.FindAbove<CrossPromotionPopUp>()!;

    protected static string BaseURL => ServiceLocator.GetService<IConfigDataProvider>().ConfigData.CrossPromotion.MobileHost;

    protected static string Language => MarvetLanguageHelper.GetSystemLanguageCode().ToLowerInvariant();

    /// <summary>Begins the download.</summary>
    public abstract void BuildURLForJSONData();

    /// <summary>Shows a list that has arrived.</summary>
    public abstract void ApplyJSONData(JSONDataList list);

    public abstract void UpdateContainerLayout(bool landscape);

    public void UpdateContent()
    {
        if (Refreshing) return;
        Refreshing = true;
        BuildURLForJSONData();
    }

    /// <summary>Shows a picture from the web, now or when it has arrived.</summary>
    public void LoadImageFromCacheOrDownload(Image image, string address)
    {
        if (address == "") return;
        if (PopUp.Module.TextureCache.TryGetCachedEntity(address, out var cached))
        {
            image.Sprite = cached;
            return;
        }
        World.System<Http>().Send(new(address) { Patience = Patience, LongestAnswer = WebList.LongestAnswer }).OnDone(call =>
        {
            if (call.Error is not null || Engine.Canvas.Drawing.Sprite.Read("", call.Bytes) is not { } picture) return;
            PopUp.Module.TextureCache.AddToCache(address, picture);
            if (image.Exists()) image.Sprite = picture;
        });
    }

    /// <summary>Goes on even if the player turns to another page or closes the popup.</summary>
    protected void DownloadJSONData(JSONDataList list, string address) => PopUp.Module.StartRoutine(Download(list, address));

    /// <summary>Each list gets new cards, so that none keeps what the player did with another one.</summary>
    protected void ClearContainers()
    {
        foreach (var card in GridGO.Children.ToArray()) card.Destroy();
    }

    protected T SpawnContainer<T>() where T : Component => ContainerTemplate.Create(GridGO).Find<T>()!;

    /// <summary>The same text again changes nothing.</summary>
    protected virtual void ProcessJSONData(JSONDataList list, string text)
    {
        if (list.Update(text)) ApplyJSONData(list);
    }

    private IEnumerator Download(JSONDataList list, string address)
    {
        if (list.JSON != "" && SecondsUntilRefresh > 0)
        {
            if (MenuChangedWhileRefreshing) ApplyJSONData(list);
            MenuChangedWhileRefreshing = Refreshing = false;
            yield break;
        }
        var call = World.System<Http>().Send(new(address)
        {
            Headers = { ["User-Agent"] = Product.Name }, Patience = Patience, LongestAnswer = WebList.LongestAnswer,
        });
        while (!call.Done)
        {
            PopUp.ShowProgress(call.Progress);
            yield return null;
        }
        if (call.Error is null)
        {
            try { ProcessJSONData(list, call.Text); }
            catch (JsonException error) { Log.Warning($"The list at {address} can't be read: {error.Message}"); }
        }
        PopUp.ShowProgress(1);
        SecondsUntilRefresh = PopUp.Module.RefreshCooldownSeconds;
        Refreshing = false;
    }
}
