namespace Marvet.Services.Core;

/// <summary>Names its icon in a sheet of sprites.</summary>
public interface IHasIcon
{
    string SpriteSheetName { get; }
    string IconName { get; }
}
