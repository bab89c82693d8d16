namespace Halvorn.Fennic.Ui.Loading;

/// <summary>The picture on the loading screen: that of the park which is being loaded.</summary>
public enum LoadingBackground
{
    Unchanged = 0,
    DefaultScreen = 1,
    SecondPark = 2,
    Terrarium = 3,
    Savanna = 4,
    Aquarium = 5,
    Ocean = 6,
    Noctarium = 7,
    Ice = 8,
    Rehab = 9,
}
