using System.Collections;
using System.Globalization;
using System.Runtime.Serialization;
using Halvorn.Engine.Device;
using Halvorn.Engine.Hosting;
using Halvorn.Engine.Scene;
using Marvet.Core.Extensions;
using Marvet.Core.Helper;
using Marvet.Exceptions;
using Marvet.Services.Core;
using Marvet.Services.Loading;
using Marvet.Utility;
using Newtonsoft.Json;

namespace Marvet.Services.Savegame;

/// <summary>
/// Keeps the small states of the publisher's services on the device. It hands them out while the game loads, and writes what has changed
/// every minute and whenever the game is left. What the player owns is kept by the game server.
/// </summary>
public class SerializationService : Component, IService, IInitializeableService
{
    private const string HeaderEscapeSymbolStart = "|/-", HeaderEscapeSymbolEnd = "-/|";

    /// <summary>Part of every key. With another one, nothing that was kept would be found.</summary>
    private const string KeyEnding = "keeps-its-word";

    /// <summary>Right after loading there is nothing yet that would be a loss.</summary>
    private const float FirstInterval = 120;

    private ISaveDataProcessor? processor;
    private float autosaveTimer;

    /// <summary>Seconds between two saves; 0 or less for none but those on leaving.</summary>
    public float SerializeInterval { get; set; } = 60;

    /// <summary>Off, nothing is written unless somebody asks for it.</summary>
    public bool AutoSaving { get; set; } = true;

    /// <summary>What stands before each text, with "{0}" for the version that wrote it.</summary>
    public string SavegameHeader { get; set; } = HeaderEscapeSymbolStart + "{0}" + HeaderEscapeSymbolEnd;

    public ISaveDataProcessor Processor =>
        processor ??= new StandardSaveDataProcessor(Path.Combine(World.System<Folders>().Data, "savegame"));

    public bool IsInitialized { get; private set; }
    public float Progress { get; private set; }
    public string InitializeMessage { get; private set; } = "";
    public GameInitializingPriorities Priority => GameInitializingPriorities.SerializationService;

    public IEnumerator Initialize()
    {
        InitializeMessage = "Loading savegame...";
        var waiting = GetGameSerializer().FindAll(static service => !service.DeSerialized);
        foreach (var (i, service) in waiting.Index())
        {
            InitializeMessage = $"Loading savegame - {service.GetType().Name}";
            Read(service);
            Progress = (float)i / waiting.Count;
            yield return null;
        }
        foreach (var service in waiting) service.OnAllDeserialized();
        autosaveTimer = Math.Max(SerializeInterval, FirstInterval);
        IsInitialized = true;
    }

    /// <summary>Writes what has changed. Should a service fail, the others are written all the same before its error is thrown.</summary>
    public void SerializeGame()
    {
        var failures = new ExceptionPool(null);
        var written = "";
        foreach (var service in GetGameSerializer())
        {
            if (service.Serialized || !service.DeSerialized || service is IInitializeableService { IsInitialized: false }) continue;
            var name = service.GetType().Name;
            try
            {
                var header = JsonConvert.SerializeObject(new SaveGameHeader(GameVersionUtilities.GetGameRelease()));
                Processor.WriteSaveData(GetKey(service), SavegameHeader.Replace("{0}", header) + service.Serialize(), isPlayerData: false);
                service.Serialized = true;
                written += $"{name}, ";
            }
            catch (Exception error) { failures.Add(new SerializationException($"Could not serialize {name} because of: {error}", error)); }
        }
        Processor.Flush();
        if (written.Length > 0) ServiceLogger.Log(this, $"Serialized all: {written}");
        failures.MaybeThrowException();
    }

    public bool DeleteSaveGame() => Processor.DeleteAllData();

    /// <param name="typeName">The class of the service, in upper or lower case.</param>
    public bool DeleteSaveGame(string typeName) =>
        GetGameSerializer().Find(service => service.GetType().Name.Equals(typeName, StringComparison.OrdinalIgnoreCase)) is { } service
        && Processor.DeleteSaveData(GetKey(service));

    /// <summary>Keeps a copy of what is written now, unless another processor is in use.</summary>
    public void SaveTo(string slotName) => (Processor as StandardSaveDataProcessor)?.SaveTo(slotName);

    /// <summary>Goes back to such a copy. It counts from the next start on.</summary>
    public bool LoadFrom(string slotName) => Processor is StandardSaveDataProcessor files && files.LoadFrom(slotName);

    /// <summary>Set it after all services are registered: that brings the standard one back.</summary>
    public void SetDataProcessor(ISaveDataProcessor dataProcessor) => processor = dataProcessor;

    /// <summary>The services whose states it keeps, in the order in which they were registered.</summary>
    public List<IGameSerializer> GetGameSerializer() => ServiceManager.GetServices<IGameSerializer>();

    /// <summary>Under which name the state of a service is kept.</summary>
    public string GetKey(IGameSerializer gameSerializer, bool isPlayerData = false) =>
        MD5Helper.CalculateHash(gameSerializer.GetType().Name + (isPlayerData ? "PlayerData" : "") + KeyEnding);

    /// <summary>For a game that has changed more than its services can convert one by one while they are read.</summary>
    public virtual void ConvertOldSavegames() { }

    public virtual void OnAllRegistered() => processor = null;

    public virtual void OnBeforeSceneChanged()
    {
        if (AutoSaving) SerializeGame();
    }

    /// <summary>The new scene may have brought services: nothing is saved by itself until they are loaded too.</summary>
    public virtual void OnAfterSceneChanged() => IsInitialized = false;

    protected override void OnCreate()
    {
        World.System<Lifecycle>().PauseChanged += SaveOnPause;
        World.System<Lifecycle>().Quitting += SaveOnLeaving;
    }

    protected override void OnUpdate(float seconds)
    {
        if (!AutoSaving || SerializeInterval <= 0 || !IsInitialized || (autosaveTimer -= seconds) > 0) return;
        // Set before saving, so that a failed save waits for its next turn too.
        autosaveTimer += SerializeInterval;
        SerializeGame();
    }

    protected override void OnDestroy()
    {
        World.System<Lifecycle>().PauseChanged -= SaveOnPause;
        World.System<Lifecycle>().Quitting -= SaveOnLeaving;
    }

    private void SaveOnPause(bool paused)
    {
        if (paused) SaveOnLeaving();
    }

    private void SaveOnLeaving()
    {
        if (AutoSaving && IsInitialized) SerializeGame();
    }

    private void Read(IGameSerializer service)
    {
        try
        {
            if (Processor.LoadSaveData(GetKey(service), isPlayerData: false) is { Length: > 0 } text) Restore(service, text);
        }
        catch (Exception error)
        {
            // It costs what this service had kept, but not the start of the game.
            var name = service.GetType().Name;
            ServiceLogger.LogFormatedWarning(this, "{0} begins anew, its savegame is unreadable: {1}", name, error.Message);
        }
        service.DeSerialized = true;
    }

    private void Restore(IGameSerializer service, string text)
    {
        var (header, json) = text.SplitOnceAt(HeaderEscapeSymbolEnd);
        var version = JsonConvert.DeserializeObject<SaveGameHeader>(header.Replace(HeaderEscapeSymbolStart, ""))!.Version;
        var name = service.GetType().Name;
        if (version != GameVersionUtilities.GetGameRelease()) ServiceLogger.Log(this, $"{name} - converting old savegame...");
        else
        {
            try
            {
                service.Deserialize(json);
                return;
            }
            catch (Exception)
            {
                ServiceLogger.Log(this, $"{name} - Serialization failed: converting old savegame...", ServiceLogger.LogTypes.Warning);
            }
        }
        var parts = version.Split('.').Select(static part => int.Parse(part, CultureInfo.InvariantCulture)).ToArray();
        service.Deserialize(service.ConvertOldJson(json, parts[0], parts[1]));
    }

    private sealed record SaveGameHeader(string Version);
}
