namespace Marvet.Services.Loading;

/// <summary>When a service is initialised: the lowest first. Values in between are allowed.</summary>
public enum GameInitializingPriorities
{
    LanguageService = int.MinValue,
    LocalizationService = int.MinValue + 1,
    SavegameService = -2200,
    SaveLoadService = -2100,
    SavegameOther = -2050,
    ConfigService = -2001,
    SerializationService = -2000,
    PreInitialization = -1000,
    NormalInitialization = 0,
    DelayedInitialization = 1000,
    PostInitialization = 2000,
    OfflineTimeSimulation = 99999999,
}
