namespace Marvet.Core.Ui;

/// <summary>Where a list comes to rest.</summary>
public enum SnapMode
{
    NoSnap = 0,
    Item = 1,
    Page = 2,
}
