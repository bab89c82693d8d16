/*
 * Owns the popup with the publisher's games and what its menus need beyond their own lists: the
 * picture cache and the time between refreshes. The popup is created below this object, where it
 * and its menus find the module by searching upwards. Closing just hides it, and the menus run
 * their downloads as routines of this module, so these don't depend on the popup being active.
 * OnAwake prepares the cache, Init takes the game's number from the configuration, and the user's
 * id follows by message.
 */
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Device;
using Halvorn.Engine.Input;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Start;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Ui.Kit;
using Marvet.Cache;
using Marvet.Services.Core;

namespace Halvorn.Fennic.Integrations.CrossPromotion.Menus;

/// <inheritdoc cref="ICrossPromotionModule"/>
/// <remarks>Nothing in the game opens it. Testers do with the key C.</remarks>
public sealed class CrossPromotionModule : ViewModelBehavior, ICrossPromotionModule, IModule
{
    public event Action? OnOpenCrossPromotion, OnCloseCrossPromotion;

    public string UserID { get; private set; } = "1";
    public int GameID { get; private set; }
    /// <summary>
    /// A menu copies this into its countdown when a download ends, so a new value counts from the
    /// next download on.
    /// </summary>
    public float RefreshCooldownSeconds { get; private set; } = 10;

    /// <summary>None until it is first opened; then it stays.</summary>
    public SceneObject? PopUpGO { get; private set; }

    /// <summary>Keeps the pictures of the lists.</summary>
    public TextureCache TextureCache { get; private set; } = null!;

    public void OpenCrossPromotion()
    {
        // Raised before the popup is there: at the first opening listeners still find PopUpGO
        // null.
        OnOpenCrossPromotion?.Invoke();
        if (PopUpGO is null) PopUpGO = Template.Load("crosspromotion/CrossPromotionPopUp").Create(Object);
        else PopUpGO.ActiveSelf = true;
    }

    public void CloseCrossPromotion()
    {
        OnCloseCrossPromotion?.Invoke();
        PopUpGO?.ActiveSelf = false;
    }

    public void SetUserID(string userId) => UserID = userId;

    public void SetGameID(int gameId) => GameID = gameId;

    public void SetRefreshCooldownSeconds(float seconds) => RefreshCooldownSeconds = seconds;

    public void OnRegister() { }

    public void OnGameInitialized() { }

    public void Dispose() { }

    protected override void registerServices()
    {
        base.registerServices();
        // Until this message comes UserID stays "1"; a user without an id makes it empty.
        Bus.Subscribe<UserDataReceivedMessage>(message => SetUserID(message.UserData.Id.Value ?? ""));
    }

    protected override void OnAwake()
    {
        TextureCache = Object.Find<TextureCache>() ?? Object.Add<TextureCache>();
        TextureCache.LoadCache("VQA5499");
        TextureCache.CleanUpCache();
    }

    protected override void Init()
    {
        base.Init();
        SetGameID(Services.GetService<IConfigDataProvider>().ConfigData.CrossPromotion.GameId);
        // The first instance to register stays the one that ModuleManager hands out; a later one
        // doesn't replace it.
        if (ModuleManager.GetModule<CrossPromotionModule>() is null) ModuleManager.RegisterModule(this);
    }

    protected override void OnUpdate(float seconds)
    {
        // The focus is checked so that typing a c into a text field doesn't open the popup.
        if (Product.Debug && World.System<InputState>().Released(Key.C) && World.System<CanvasStage>().Focus.On?.Find<TextField>() is null)
            OpenCrossPromotion();
    }
}
