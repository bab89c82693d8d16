/*
 * Tests what the game learns from or leaves on the device: its version, a player identifier,
 * scrambled preferences and the store. The helpers are static and are given no stage, yet what
 * they store is read back through the stage's preferences, so the stage field has to exist before
 * they are called.
 */
using Halvorn.Engine.Device;
using Marvet;
using Marvet.Core.Helper;
using Marvet.Helper;

namespace Halvorn.Tests.Publisher.Utility;

public sealed class DeviceTests
{
    private readonly Stage stage = new();

    [Fact]
    public void The_release_is_the_version_without_its_build() =>
        Assert.Equal(Product.Version, $"{GameVersionUtilities.GetGameRelease()}.{GameVersionUtilities.GetCurrentBuildNumber()}");

    [Fact]
    public void A_player_keeps_the_identifier_until_it_is_deleted()
    {
        // 128 hexadecimal digits are 64 bytes. Once made, the identifier is stored and wins over
        // later arguments, so the second call returns it although it asks for no hash and another
        // salt.
        var identifier = UniqueIdentifier.GetUniqueDeviceIdentifier(hash: true, "salt");
        Assert.Matches("^[0-9A-F]{128}$", identifier);
        Assert.Equal(identifier, UniqueIdentifier.GetUniqueDeviceIdentifier(hash: false, ""));
        Assert.Equal(identifier, new Preferences(Path.Combine(stage.Folder, "preferences.json")).Text("PlayerId"));
        UniqueIdentifier.DeleteIdentifier();
        Assert.EndsWith("|salt", UniqueIdentifier.GetUniqueDeviceIdentifier(hash: false, "salt"));
    }

    [Fact]
    public void Scrambled_preferences_replace_plain_ones_and_need_their_key()
    {
        var store = stage.World.System<Preferences>();
        store.Set("plain", 3);
        // A value stored plainly is still found as long as no scrambled one exists; 7 is the
        // fallback for a missing key.
        Assert.Equal((3, 7), (EncryptedPreferences.GetInt("plain", 7), EncryptedPreferences.GetInt("nowhere", 7)));

        EncryptedPreferences.SetInt("plain", 5);
        EncryptedPreferences.SetFloat("part", 2.5f);
        EncryptedPreferences.SetString("text", "Zoo é \ud83e\udd8a");
        Assert.Equal((5, 2.5f, "Zoo é \ud83e\udd8a"), Read());
        // Writing moves the value to the key with "_encoded" behind it and removes the plain
        // entry, so an outdated 3 can't come back.
        Assert.False(store.Has("plain"));
        Assert.DoesNotContain("5", store.Text("plain_encoded"));

        // Under another key the old entries remain but can't be read: the number falls back to 7,
        // and deleting still works by name.
        EncryptedPreferences.Setup("another");
        Assert.NotEqual("Zoo é \ud83e\udd8a", EncryptedPreferences.GetString("text"));
        Assert.Equal(7, EncryptedPreferences.GetInt("plain", 7));
        EncryptedPreferences.DeleteKey("plain");
        Assert.False(EncryptedPreferences.HasKey("plain"));

        static (int, float, string) Read() =>
            (EncryptedPreferences.GetInt("plain"), EncryptedPreferences.GetFloat("part"), EncryptedPreferences.GetString("text"));
    }

    [Fact]
    public void Only_the_right_name_is_the_store()
    {
        Assert.Equal("windows", OsAndStoreHelper.OS);
        Assert.Same(OsAndStoreHelper.GoogleStore, OsAndStoreHelper.AppStore);
    }
}
