namespace Halvorn.Fennic.Ui.Pins;

/// <summary>What a pin looks like: the file of this name in the folder "pins".</summary>
public enum PinBaseType
{
    StandardPin = 0,
    WaterPlantPin = 1,
    RedPin = 2,
    AccelerationPin = 3,
    MoodPin = 4,
    WastePin = 5,
    GreenPin = 6,
    OrangePin = 7,
    SpeechBubble = 8,
    SpeechBubbleGreen = 9,
    ThoughtBubble = 10,
    NoPinBase = 11,
    ProgressPin = 12,
    RaisingPin = 13,
    TimerPin = 14,
    ColletEventDecoPin = 15,
    VideoAdPin = 16,
    TreasureChestTimerPin = 17,
    CollectMoneyPin = 18,
    CollectXpPin = 19,
    RechargePin = 20,
    FinishCleanDebrisPin = 21,
    CollectGiftPin = 22,
    PersonalizedOfferPin = 23,
    VisitorWastePin = 24,
}
