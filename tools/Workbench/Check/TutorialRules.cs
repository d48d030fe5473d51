namespace Zestova.Workbench.Check;

/// <summary>Tutorials that nobody plays or wrote, and steps that nobody could get past.</summary>
internal sealed class TutorialRules : IRule
{
    public IEnumerable<string> Find(ContentFolder content)
    {
        var written = content.Read(Table.MoreTutorialGP).ConvertAll(tutorial => tutorial.Type);
        var known = Enum.GetNames<TypeMoreTutorial>()[1..];
        foreach (var name in known.Except(written)) yield return $"tables/MoreTutorialGP.json: lacks {name}";
        foreach (var name in written.Except(known)) yield return $"tables/MoreTutorialGP.json: nobody plays {name}";
        foreach (var script in content.Read(Table.Tutorials))
        {
            foreach (var (number, step) in script.StepTutorialLevel.Index())
            {
                var place = $"tables/Tutorials.json: level {script.Level}, step {number}";
                if (step.idClick != 0 && step.EnumTarget == 0 && step.WaitNextStep == 0 && step.pauseTimeWaitCus == 0)
                    yield return $"{place} asks for a tap on nothing";
                if (step.ScaleTarget.Length != 2 || step.ScaleTarget2.Length != 2 || (step.ShowConverstion != 0 && step.converPos.Length != 2))
                {
                    yield return $"{place} lacks a place or a size";
                }
            }
        }
    }
}
