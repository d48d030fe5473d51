namespace Zestova.Engine.Tests.Sound;

public sealed class MixerTest
{
    private const int Delay = 96; // the limiter looks so many frames ahead

    private readonly SoundGroup group = new("SoundVol");
    private readonly Mixer mixer = new();
    private readonly Channel channel;

    public MixerTest() => channel = new Channel(group);

    [Fact]
    public void VoicesAddUpAndTheirGroupIsMutedWithoutAClick()
    {
        mixer.Play(Sounds.Steady(0.2f, 48000), channel, isOnce: true);
        mixer.Play(Sounds.Steady(0.15f, 48000), channel, isOnce: true);
        Assert.All(Left(2000)[Delay..], sample => Assert.Equal(0.35f, sample, 0.001f));

        group.Decibels = -80;
        var fading = Left(2000);
        Assert.Equal(0, fading[^1]);
        Assert.True(LargestStep(fading) < 0.01f);

        group.Decibels = 0;
        Assert.Equal(0.35f, Left(2000)[^1], 0.001f);
    }

    [Fact]
    public void ASoundIsHeardFromItsBeginningEachTime()
    {
        for (var time = 0; time < 3; time++)
        {
            mixer.Play(Sounds.Steady(0.2f, 2000), channel, isOnce: true);
            Assert.Equal(0.2f, Left(1500)[^1], 0.001f);
            Assert.Equal(0, Left(1500)[^1]);
        }
    }

    /// <summary>However many play at once, at whatever moment: no sample passes the ceiling, and what follows is as loud as before.</summary>
    [Fact]
    public void TheSumStaysBelowTheCeiling()
    {
        for (var i = 0; i < 6; i++)
        {
            var tone = new short[20000];
            for (var at = 0; at < tone.Length; at++) tone[at] = (short)(12000 * Math.Sin(at * 0.01 * (i + 1)));
            mixer.Play(Sounds.Of("tone", tone), channel, isOnce: true);
            Assert.True(Left(777).Max(Math.Abs) <= Limiter.Ceiling + 0.0001f);
        }
        Assert.True(Left(20000).Max(Math.Abs) <= Limiter.Ceiling + 0.0001f);

        mixer.Play(Sounds.Steady(0.5f, 48000), channel, isOnce: true);
        Assert.Equal(0.5f, Left(30000)[^1], 0.002f);
    }

    /// <summary>It isn't decoded yet when it is to play.</summary>
    [Fact]
    public void AnEffectIsHeardFromItsBeginningTheFirstTimeToo()
    {
        var clip = Sounds.Tone(0.1f, loops: false, out var written);
        mixer.Play(clip, channel, isOnce: true);
        Assert.True(SpinWait.SpinUntil(() => clip.Samples is not null, TimeSpan.FromSeconds(20)));
        var heard = Both(4000);
        for (var i = 0; i + (2 * Delay) < heard.Length; i++) Assert.Equal(written[i] / (float)short.MaxValue, heard[i + (2 * Delay)], 0.02f);
    }

    /// <summary>All of its waves are heard, a little faster or slower each time, however often it plays.</summary>
    [Fact]
    public void AnEffectThatVariesIsALittleHigherOrLowerEachTime()
    {
        Sounds.Tone(0.1f, loops: false, out var written);
        var clip = new SoundClip("tone", ContentPacker.Sound.Pack(written, loops: false, vary: 2)) { Samples = written };
        var lengths = new List<int>();
        for (var time = 0; time < 60; time++)
        {
            mixer.Play(clip, channel, isOnce: true);
            var heard = Both(Mixer.Rate / 8);
            var left = heard.Where(static (_, i) => i % 2 == 0).ToArray();
            Assert.InRange(left.Zip(left.Skip(1)).Count(static pair => pair.First < 0 && pair.Second >= 0), 43, 44);
            Assert.Equal(8000f / short.MaxValue, left.Max(), 0.001f);
            Assert.Equal(4000f / short.MaxValue, heard.Where(static (_, i) => i % 2 == 1).Max(), 0.001f);
            lengths.Add(Array.FindLastIndex(left, static sample => sample != 0));
        }
        Assert.InRange(lengths.Max() / (float)lengths.Min(), 1.1f, MathF.Pow(2, 4 / 12f));
    }

    /// <summary>And makes room for others: far more are stopped than can be heard at once.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    public void WhatIsStoppedFallsSilentSoftly(float vary)
    {
        var clip = new SoundClip("steady", ContentPacker.Sound.Pack(new short[1920], loops: false, vary)) { Samples = Sounds.Steady(0.4f, 48000).Samples };
        for (var time = 0; time < 60; time++)
        {
            mixer.Play(clip, channel, isOnce: true);
            Assert.Equal(0.4f, Left(500)[^1], 0.001f);
            channel.StopAll(0.05f);
            var heard = Left(2600);
            Assert.Equal(0.2f, heard[1200 + Delay], 0.01f);
            Assert.Equal(0, heard[^1]);
            Assert.True(LargestStep(heard) < 0.001f);
        }
    }

    /// <summary>A slow computer still decodes it. The click belongs to what the player did then; what hums goes on humming.</summary>
    [Theory]
    [InlineData(0.1f, true, 0.3f)]
    [InlineData(0.2f, true, 0)]
    [InlineData(0.2f, false, 0.3f)]
    public void AnEffectThatComesTooLateIsNotHeard(float late, bool isOnce, float loudest)
    {
        using var decoding = new Barrier(2);
        var token = TestContext.Current.CancellationToken;
        var clip = Sounds.Tone(1, loops: true, out _);
        channel.IsLooping = true;
        SoundThread.Do(() =>
        {
            decoding.SignalAndWait(token);
            decoding.SignalAndWait(token);
        });
        decoding.SignalAndWait(token);
        mixer.Play(clip, channel, isOnce);
        Assert.Equal(0, Left((int)(late * Mixer.Rate))[^1]);
        decoding.SignalAndWait(token);
        Assert.True(SpinWait.SpinUntil(() => clip.Samples is not null, TimeSpan.FromSeconds(20)));
        Assert.Equal(loudest, Left(Mixer.Rate / 2).Max(), 0.1f);
    }

    /// <summary>It is decoded while it plays, and so can't be higher or lower each time.</summary>
    [Fact]
    public void ALongEffectThatVariesIsHeard()
    {
        var samples = new short[31 * Mixer.Rate * 2];
        Array.Fill(samples, (short)8000);
        mixer.Play(new SoundClip("long", ContentPacker.Sound.Pack(samples, loops: false, vary: 1)), channel, isOnce: true);
        Assert.True(SpinWait.SpinUntil(() => Left(1000)[^1] > 0.1f, TimeSpan.FromSeconds(20)));
    }

    [Fact]
    public void ALoopJoinsWithoutAGap()
    {
        var wave = new short[2 * 441]; // two whole rounds
        for (var i = 0; i < wave.Length; i++) wave[i] = (short)(10000 * Math.Sin(Math.Tau * 2 * (i / 2) / 441));
        channel.IsLooping = true;
        mixer.Play(Sounds.Of("wave", wave), channel, isOnce: false);
        var heard = Left(3000);
        for (var i = Delay; i < heard.Length; i++) Assert.Equal(10000f / short.MaxValue * MathF.Sin(MathF.Tau * 2 * (i - Delay) / 441), heard[i], 0.001f);
    }

    [Fact]
    public void MusicGoesOnWhereItWasHeld()
    {
        var ramp = new short[2 * 48000];
        for (var i = 0; i < ramp.Length; i++) ramp[i] = (short)(i / 4);
        mixer.Play(Sounds.Of("ramp", ramp), channel, isOnce: false);
        var before = Left(5000)[^1];
        mixer.IsPaused = true;
        Assert.Equal(0, Left(48000)[^1]);
        mixer.IsPaused = false;
        Assert.Equal(before + (1240 * 0.5f / short.MaxValue), Left(1000)[^1], 0.0005f); // 240 frames passed while it fell silent
    }

    /// <summary>The player has switched it off, or the window is out of sight: nothing is decoded for nobody.</summary>
    [Fact]
    public void MusicThatIsOffGoesOnWhereItWas()
    {
        // The louder, the later.
        var samples = new short[31 * Mixer.Rate * 2];
        for (var i = 0; i < samples.Length; i++) samples[i] = (short)(20000f * i / samples.Length * Math.Sin(Math.Tau * (i / 2) * 440 / Mixer.Rate));
        channel.IsLooping = true;
        mixer.Play(new SoundClip("louder", ContentPacker.Sound.Pack(samples, loops: true, vary: 0)), channel, isOnce: false);
        Assert.True(SpinWait.SpinUntil(() => Left(1000).Max() > 0.1f, TimeSpan.FromSeconds(20)));

        group.Decibels = -80;
        Assert.False(SpinWait.SpinUntil(() => Left(1000)[^1] != 0, TimeSpan.FromSeconds(0.3)));
        group.Decibels = 0;
        Assert.True(SpinWait.SpinUntil(() => Left(1000).Max() > 0.05f, TimeSpan.FromSeconds(20)));
        Assert.Equal(0.1f, Left(1000).Max(), 0.01f);
    }

    /// <summary>The tap on a button that starts a video.</summary>
    [Fact]
    public void AClickEndsWhileTheMusicIsHeld()
    {
        mixer.Play(Sounds.Steady(0.2f, 4000), channel, isOnce: true);
        mixer.IsPaused = true;
        Assert.NotEqual(0, Left(3000)[^1]);
        Assert.Equal(0, Left(3000)[^1]);
    }

    [Fact]
    public void MixingLeavesNoGarbage()
    {
        channel.IsLooping = true;
        mixer.Play(Sounds.Steady(0.2f, 1000), channel, isOnce: false);
        var buffer = new float[2000];
        // What is run for the first time may still have to be loaded.
        Measure();
        Assert.Equal(0, Measure());

        long Measure()
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            for (var i = 0; i < 100; i++) mixer.Mix(buffer);
            return GC.GetAllocatedBytesForCurrentThread() - before;
        }
    }

    private float[] Left(int frames) => [.. Both(frames).Where(static (_, i) => i % 2 == 0)];

    private float[] Both(int frames)
    {
        var stereo = new float[frames * 2];
        mixer.Mix(stereo);
        return stereo;
    }

    private static float LargestStep(float[] sound) => sound.Zip(sound.Skip(1), (a, b) => Math.Abs(a - b)).Max();
}
