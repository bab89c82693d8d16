namespace Halvorn.Fennic.Ui.Audio;

/// <summary>Lets an entity be heard.</summary>
public sealed class SoundModule(ISoundManager soundManager)
{
    public void PlaySound(string soundName) => soundManager.PlaySound(soundName);
}
