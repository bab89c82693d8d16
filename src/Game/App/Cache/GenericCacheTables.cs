namespace Halvorn.Fennic.App.Cache;

/// <summary>The tables that hold something else than static data; those are named after the server's methods.</summary>
public static class GenericCacheTables
{
    public const string LOCA = "LocaPart", TEXTURES = "Textures";
}
