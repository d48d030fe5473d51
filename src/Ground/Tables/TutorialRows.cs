namespace Zestova.Game.Tables;

/// <summary>"Tutorials": the script of one level; world 2 counts on from 91.</summary>
public sealed class StepTut
{
    public int Level { get; set; }
    public List<StepTutorialLevel> StepTutorialLevel { get; set; } = [];
}

/// <summary>One step of a level's script.</summary>
public sealed class StepTutorialLevel
{
    /// <summary>Seats (0 to 3) that a customer comes to as the step begins.</summary>
    public int[] CusID { get; set; } = [];

    /// <summary>Foods that are put on the counter as the step begins.</summary>
    public int[] FoodInit { get; set; } = [];

    /// <summary>0 no bubble, 1 a bubble, -1 a mirrored one.</summary>
    public int ShowConverstion { get; set; }

    /// <summary>The term of its text.</summary>
    public string keyI2 { get; set; } = "";

    /// <summary>1: from here to the tutorial's end, served customers stay where they are.</summary>
    public int DontMoveCus { get; set; }

    /// <summary>1: customers and foods come, then the step only takes everybody's patience, nearly to its end.</summary>
    public int pauseTimeWaitCus { get; set; }

    /// <summary>0 waits for the tap; 1 to 3 until nothing cooks in a pan; else for so many seconds.</summary>
    public float WaitNextStep { get; set; }

    /// <summary>Where the bubble stands, from the middle of the screen: x, y.</summary>
    public float[] converPos { get; set; } = [];

    /// <summary>0 nothing, 1 a circle, 2 two circles, 3 a button frame, 4 a patience bar.</summary>
    public int EnumTarget { get; set; }

    /// <summary>How much wider and higher than usual it is, [1, 1] as a rule. Like the second one, it can't be left out.</summary>
    public float[] ScaleTarget { get; set; } = [];

    /// <summary>What the chef points at, by its number in <c>PosTarget</c>; the next two are for a second circle.</summary>
    public int PosTarget1 { get; set; }
    public int PosTarget2 { get; set; }
    public float[] ScaleTarget2 { get; set; } = [];

    /// <summary>1: a hand taps there.</summary>
    public int ShowHand { get; set; }

    /// <summary>0: a tap anywhere goes on; else only one on the target.</summary>
    public int idClick { get; set; }

    /// <summary>What the tap does: see <c>Act</c> in <c>BaseTutorial</c>.</summary>
    public int numAction { get; set; }

    /// <summary>1: nothing comes after this step.</summary>
    public int isFinish { get; set; }
}

/// <summary>"MoreTutorialGP": the tutorial of one feature, by name.</summary>
public sealed class MyArray
{
    public string Type { get; set; } = "";
    public List<StepTutorial> StepTutorial { get; set; } = [];
}

/// <summary>One step of a feature's tutorial.</summary>
public sealed class StepTutorial
{
    public int ShowConverstion { get; set; }
    public double converPosx { get; set; }
    public float converPosy { get; set; }
    public string Text { get; set; } = "";
    public float dir { get; set; }
    public double ScaleTarget1x { get; set; }
    public double ScaleTarget1y { get; set; }
}
