namespace Zestova.Game.Tests.Data;

public sealed class LevelRuleTest
{
    [Fact]
    public void EachRuleHasWordsAndPicturesOfItsOwn()
    {
        string[] told =
        [
            .. LevelRule.All.SelectMany(static rule => (string[])
            [
                rule.Picture, rule.Term, rule.Banner, rule.Lesson.Key, rule.Lesson.Term, rule.Broken.Picture, rule.Broken.Term, rule.VideosKey,
            ]),
        ];
        Assert.Distinct(told);
    }
}
